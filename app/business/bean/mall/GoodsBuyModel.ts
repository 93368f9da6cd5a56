/** What the fan chose to buy. */
export interface GoodsBuyModel {
  productId: number
  skuId: number
  num: number
}
