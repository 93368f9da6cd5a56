/*
 * Fetches the fan's mall orders one page at a time, from page 1.
 */
import { GoodsOrderInfo } from '#business/bean/mall/GoodsOrderInfo.ts'
import { http } from '#common/http/HttpRequest.ts'

export class OrderAPi {
  static orderList = (page: number, size: number) =>
    http.get('/api/v2/u/mall/order/', GoodsOrderInfo, { page, size })
}
