import { lumaroo_store } from '#business/report/shop/lumaroo_store.ts'

const energyRate = 2
/** Who opened the shop last: all later rows say so. */
let source = 0

export const shopReport = {
  /** See `ShopPage` for the numbers. */
  showPage(from: number): void {
    source = from
    lumaroo_store.reportAll(1, { source })
  },

  /** 2 tapped, 3 too dear, 4 exchanged. */
  onRate(action: 2 | 3 | 4, rateId: number | null): void {
    lumaroo_store.reportAll(action, { product_id: rateId, product_type: energyRate, source })
  },
}
