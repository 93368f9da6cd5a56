import { MyOwnedWelfare } from '#business/bean/welfare/MyOwnedWelfare.ts'
import { WelfareExchangeBean } from '#business/bean/welfare/WelfareExchangeBean.ts'
import { WelfareListBean } from '#business/bean/welfare/WelfareListBean.ts'
import { http } from '#common/http/HttpRequest.ts'

/** Rewards for collected toys and for gift codes. */
export class WelfareRequest {
  list() {
    return http.get('/api/v1/a/welfare/list', WelfareListBean)
  }

  exchange(id: number) {
    return http.post('/api/v1/u/welfare/do', WelfareExchangeBean, { id })
  }

  /** Support cards for toys of one kind. */
  exchangeCard(id: number, toyId: number, amount: number) {
    return http.post('/api/v1/u/welfare/do', WelfareExchangeBean, { id, toy_id: toyId, amount })
  }

  exchangeByCode(code: string) {
    return http.post('/api/v1/u/welfare/cdk_exchange', WelfareExchangeBean, { cdk: code })
  }

  myWelfareList({ page = 1 } = {}) {
    return http.get('/api/v1/u/welfare/have_list', MyOwnedWelfare, { page })
  }
}
