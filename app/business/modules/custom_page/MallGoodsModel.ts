import type { CustomPageGoodsItemBean } from '#business/bean/custom_page/CustomPageGoodsItemBean.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'

/** Goods that can be shown and opened. */
export interface MallGoodsModel {
  id: number
  name: string
  image: string
  /** The address of a small picture such as "new"; null for most goods. */
  label: string | null
  price: string
  isSoldOut: boolean
}

/** Leaves out what lacks anything that a card needs. */
export const toGoods = (products: readonly (CustomPageGoodsItemBean | null)[] | null): MallGoodsModel[] =>
  (products ?? []).flatMap((product) => {
    if (product === null) return []
    const { id, name, image, label, price, status } = product
    if (id === null || id <= 0 || !name || !image || price === null || price <= 0) return []
    if (status !== 1 && status !== 2) return []
    const isSoldOut = status === 2
    return [{ id, name, image, label: label || null, price: GoodsUtil.formatPriceWithFlag(price), isSoldOut }]
  })
