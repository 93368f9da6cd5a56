import { ToyListBean } from '#business/bean/lottery/ToyListBean.ts'
import { http } from '#common/http/HttpRequest.ts'
import { listOf } from '#platform'

/** The toys that a fan has collected, series by series. */
export class ToyRequest {
  static list = () => http.get('/api/v1/a/toy/list', listOf(ToyListBean, 'refuse'))
}
