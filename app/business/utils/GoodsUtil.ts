/** Texts for prices in yuan. */
export class GoodsUtil {
  static formatPrice(price: number): string {
    return price.toFixed(2)
  }

  static formatPriceWithFlag(price: number): string {
    return `¥ ${GoodsUtil.formatPrice(price)}`
  }

  /** One price where both are the same but for a rounding error. */
  static formatRangePrice(min: number, max: number): string {
    if (Math.abs(min - max) < 0.001) return GoodsUtil.formatPrice(min)
    return `${GoodsUtil.formatPrice(min)}~${GoodsUtil.formatPrice(max)}`
  }

  static formatRangePriceWithFlag(min: number, max: number): string {
    return `¥ ${GoodsUtil.formatRangePrice(min, max)}`
  }
}
