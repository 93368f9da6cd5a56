import { MyOwnedWelfare } from '#business/bean/welfare/MyOwnedWelfare.ts'
import { WelfareExchangeBean } from '#business/bean/welfare/WelfareExchangeBean.ts'
import { WelfareListBean } from '#business/bean/welfare/WelfareListBean.ts'
import { http } from '#common/http/HttpRequest.ts'

/** Rewards for collected toys and for gift codes. */
export class WelfareRequest {
  static list = () => http.get('/api/v1/a/welfare/list', WelfareListBean)

  static exchange = (id: number) => http.post('/api/v1/u/welfare/do', WelfareExchangeBean, { id })

  /** Support cards for toys of one kind. */
  static exchangeCard = (id: number, toyId: number, amount: number) =>
    http.post('/api/v1/u/welfare/do', WelfareExchangeBean, { id, toy_id: toyId, amount })

  static exchangeByCode = (code: string) =>
    http.post('/api/v1/u/welfare/cdk_exchange', WelfareExchangeBean, { cdk: code })

  static myWelfareList = ({ page = 1 } = {}) =>
    http.get('/api/v1/u/welfare/have_list', MyOwnedWelfare, { page })
}
