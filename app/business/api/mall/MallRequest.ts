/*
 * Wraps the mall's calls for looking at goods, confirming a purchase, saving an address, ordering
 * and asking for the payment's status. The calls share no state here, but they build on each other
 * at the server: orderPageData settles what orderCommit will order, and the order number from
 * orderCommit is what payResult asks about.
 */
import type { GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import { GoodsDetailBean } from '#business/bean/mall/GoodsDetailBean.ts'
import { GoodsOrderCommitBean } from '#business/bean/mall/GoodsOrderCommitBean.ts'
import { GoodsOrderShowBean } from '#business/bean/mall/GoodsOrderShowBean.ts'
import { GoodsPayBean } from '#business/bean/mall/GoodsPayBean.ts'
import { GoodsProvinceJsonBean } from '#business/bean/mall/GoodsProvinceJsonBean.ts'
import { http } from '#common/http/HttpRequest.ts'
import { raw } from '#platform'

/** The way of an order, from the goods to the payment. */
export class MallRequest {
  goodsDetail({ id }: { id: number | null }) {
    return http.get('/api/v2/mall/detail', GoodsDetailBean, { id })
  }

  orderPageData({ productId, skuId, num }: GoodsBuyModel) {
    // The three numbers travel as one field and are told apart by position alone: goods 4, option
    // 12, two pieces become "4,12,2".
    const item = [productId, skuId, num].join(',')
    return http.post('/api/v2/u/mall/cart/confirmation', GoodsOrderShowBean, { item })
  }

  /** Tells where the region file lies. */
  provinceJson() {
    return http.get('/api/v2/launch_configs', GoodsProvinceJsonBean)
  }

  editAddress({
    id,
    receiverName,
    phoneNum,
    province,
    city,
    district,
    code,
    address,
    isDefault,
  }: GoodsAddressItem) {
    // The place keeps its field names, while name, phone and default flag are renamed for the
    // server. The id goes into the query, not the form.
    const place = { province, city, district, code, address }
    const form = { name: receiverName, mobile: phoneNum, ...place, is_default: isDefault ? 1 : 0 }
    return http.post('/api/v2/u/mall/address/edit', raw, form, { params: { id } })
  }

  /** Orders what was confirmed last; never by itself for the account of a login that had to come first. */
  orderCommit({ addressId }: { addressId: number }) {
    const form = { address_id: addressId }
    return http.post('/api/v2/u/mall/cart/order', GoodsOrderCommitBean, form, { noRepeatRequest: true })
  }

  payResult({ orderNo, noLogin = false }: { orderNo: string; noLogin?: boolean }) {
    return http.get('/api/v2/u/mall/order/status', GoodsPayBean, { order_no: orderNo }, { noLogin })
  }
}
