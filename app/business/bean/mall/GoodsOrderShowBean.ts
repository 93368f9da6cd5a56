import { listOf, number, record } from '#platform'
import { GoodsAddressItemBean } from './GoodsAddressItemBean.ts'
import { GoodsChildBean } from './GoodsChildBean.ts'

/** What the fan is about to order. Fees are yuan. */
export class GoodsOrderShowBean extends record({
  expressFee: number,
  totalFee: number,
  address: GoodsAddressItemBean,
  cartSku: listOf(GoodsChildBean),
}) {}
