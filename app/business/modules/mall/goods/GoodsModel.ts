import type { MallRequest } from '#business/api/mall/MallRequest.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import type { GoodsChildItemModel } from './GoodsChildItemModel.ts'
import type { GoodsDetailModelFixed } from './GoodsDetailModelFixed.ts'
import { GoodsModelConvert } from './GoodsModelConvert.ts'

/** The goods that the fan looks at, and what they chose of them: one for the whole way through the mall. */
export class GoodsModel extends ChangeNotifier {
  /** What came last; possibly of other goods than `productId`. */
  goodsDetail: GoodsDetailModelFixed | null = null
  productId: number | null = null
  buyItem: GoodsBuyModel | null = null
  readonly #request: MallRequest

  constructor(request: MallRequest) {
    super()
    this.#request = request
  }

  reset(productId: number | null): void {
    this.productId = productId
  }

  /** For a page that still shows its goods after the fan has looked at others. */
  returnTo(goods: GoodsDetailModelFixed): void {
    if (this.productId === goods.id) return
    this.productId = goods.id
    this.goodsDetail = goods
    this.notifyListeners()
  }

  buy(item: GoodsBuyModel): void {
    this.buyItem = item
  }

  /** The chosen option, as the goods have it now. */
  get buyItemBean(): GoodsChildItemModel | null {
    return (this.buyItem && this.goodsDetail?.findItem(this.buyItem.skuId)) ?? null
  }

  /** Answers the goods if they can be shown. A failure changes nothing; goods that can't be shown are gone. */
  async refresh(): Promise<HttpResult<GoodsDetailModelFixed>> {
    const id = this.productId
    const result = await this.#request.goodsDetail({ id })
    // Meanwhile the fan looks at others.
    if (id !== this.productId) return new HttpResult()
    if (result.failed) {
      LogUtil.error({ tag: 'GoodsModel', msg: `refresh(), error:${result.errMsg}` })
      return result.asFailure
    }
    const detail = result.data && GoodsModelConvert.toDetail(result.data)
    this.goodsDetail = detail?.isValid ? detail : null
    if (!this.goodsDetail) LogUtil.error({ tag: 'GoodsModel', msg: 'refresh(), error:收到无效数据' })
    this.notifyListeners()
    return new HttpResult<GoodsDetailModelFixed>({
      success: this.goodsDetail !== null,
      data: this.goodsDetail,
    })
  }
}
