/*
 * Turns the server's address bean into the address the checkout works with.
 */
import { emptyAddress, type GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsAddressItemBean } from '#business/bean/mall/GoodsAddressItemBean.ts'

export class GoodsOrderConvert {
  /** An address that lacks anything counts as none. */
  static toAddress(bean: GoodsAddressItemBean | null): GoodsAddressItem {
    const { id, name, mobile, province, city, district, code, address, isDefault } = bean ?? {}
    // The shared object itself goes back, not a copy, because GoodsOrderModel tests for it with
    // ===. An empty string also counts as lacking.
    if (!name || !mobile || !province || !city || !district || !code || !address) return emptyAddress
    const place = { province, city, district, code, address }
    return { id: id ?? 0, receiverName: name, phoneNum: mobile, ...place, isDefault: isDefault === 1 }
  }
}
