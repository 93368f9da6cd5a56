/*
 * Holds the option and number the fan is choosing for one goods, and tells its listeners after
 * each change. Only the id is kept; the option itself is looked up in the current goods, so a
 * refresh brings its new price and stock along. Choosing and counting stay local until commit
 * hands them to the GoodsModel.
 */
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { ChangeNotifier } from '#platform'
import type { GoodsChildItemModel } from '../goods/GoodsChildItemModel.ts'
import type { GoodsDetailModelFixed } from '../goods/GoodsDetailModelFixed.ts'
import type { GoodsModel } from '../goods/GoodsModel.ts'

/** What the fan chooses of the goods, and how many. */
export class GoodsSelectModel extends ChangeNotifier {
  goods: GoodsDetailModelFixed
  selectId: number | null = null
  /** 0 while nothing is chosen. */
  buyNum = 0
  readonly #goodsModel: GoodsModel

  constructor(goodsModel: GoodsModel, goods: GoodsDetailModelFixed) {
    super()
    this.#goodsModel = goodsModel
    this.goods = goods
  }

  get items(): GoodsChildItemModel[] {
    // The options are copied with their mark, so the goods shared with the GoodsModel stay
    // unmarked.
    return this.goods.childItems.map((item) => item.copyWith({ isSelect: item.id === this.selectId }))
  }

  get item(): GoodsChildItemModel | null {
    return this.selectId === null ? null : this.goods.findItem(this.selectId)
  }

  get priceText(): string {
    return this.item ? GoodsUtil.formatPriceWithFlag(this.item.price) : ''
  }

  get imageUrl(): string {
    return (this.item?.imageUrl || this.goods.swipes[0]) ?? ''
  }

  /** Also false while the mall holds other goods, or none. */
  get isCanToOrderPage(): boolean {
    // Compared by identity, not by id: a newer copy of the same goods also blocks buying until
    // reset has taken it over.
    const isCurrent = this.#goodsModel.goodsDetail === this.goods
    return isCurrent && this.item !== null && this.buyNum >= 1 && this.buyNum <= this.item.maxNum
  }

  /**
   * An arrow field, because the page passes it on as a bare callback. The id must be set before
   * reporting, since #sku looks the option up through it.
   */
  readonly selectItem = (id: number): void => {
    this.selectId = id
    this.buyNum = 1
    ReportHolder.goodsSelectReport.selectChildItem(this.#sku)
    this.notifyListeners()
  }

  addBuyNum(delta: 1 | -1): void {
    if (!this.item) return
    // Clamped to 1 and the stock: with 2 in stock, 2 + 1 gives 3 and comes back to 2. A tap that
    // changes nothing is still reported.
    this.buyNum = Math.max(1, Math.min(this.buyNum + delta, this.item.maxNum))
    const report = ReportHolder.goodsSelectReport
    if (delta > 0) report.clickIncrease(this.#sku)
    else report.clickDecrease(this.#sku)
    this.notifyListeners()
  }

  commit(): void {
    if (!this.item) return
    // Passes the choice to the GoodsModel without checking the number; the page disables its
    // button while isCanToOrderPage is false.
    this.#goodsModel.buy({ productId: this.goods.id, skuId: this.item.id, num: this.buyNum })
    ReportHolder.goodsSelectReport.clickBuy(this.#sku)
  }

  /** The goods came anew: the choice stays as long as it can be bought. */
  readonly reset = (): void => {
    const { goodsDetail } = this.#goodsModel
    // Goods with another id are not taken over. The old ones stay on show, and isCanToOrderPage
    // turns false.
    if (goodsDetail?.id === this.goods.id) this.goods = goodsDetail
    // The number isn't lowered here. With 2 chosen and 1 left in stock it stays 2, and buying is
    // blocked until the fan taps minus.
    if (!this.item || this.item.isSellOut) {
      this.selectId = null
      this.buyNum = 0
    }
    this.notifyListeners()
  }

  get #sku() {
    const { id, name, price } = this.item ?? {}
    return { skuId: `${id}`, skuTitle: name, skuPrice: `${price}` }
  }
}
