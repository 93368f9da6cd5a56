import type { CustomPageRequest } from '#business/api/custom_page/CustomPageRequest.ts'
import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoadRet } from '#common/ui/refresh/LoadRet.ts'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type MallGoodsModel, toGoods } from './MallGoodsModel.ts'

const pageSize = 20

/** What the server fills the custom tab with: banners, and goods page by page. */
export class CustomPageModel extends ChangeNotifier {
  /** Null until the first answer. */
  banners: readonly HomeBannerV1[] | null = null
  /** Of all pages that have come; every load puts a new list in place. */
  goods: readonly MallGoodsModel[] = []
  /** Why the newest load brought nothing; null when it went well. */
  failure: HttpResult<unknown> | null = null
  /** Whether the server may have more goods than these. */
  hasMore = true
  readonly #request: CustomPageRequest
  #pages = 0
  /** Counts the first pages that have come. */
  #refreshes = 0

  constructor({ request }: { request: CustomPageRequest }) {
    super()
    this.#request = request
  }

  /** There is nothing to show, and it isn't for want of time. */
  get isMissing(): boolean {
    return this.banners === null && this.failure !== null
  }

  refresh(): Promise<boolean> {
    return this.#load(1)
  }

  async loadMore(): Promise<LoadRet> {
    const success = !this.hasMore || (await this.#load(this.#pages + 1))
    return new LoadRet({ success, hasMore: this.hasMore })
  }

  async #load(page: number): Promise<boolean> {
    const refreshes = this.#refreshes
    const result = await this.#request.customPage({ pageId: page, pageSize })
    if (result.failed || result.data === null) {
      LogUtil.error({ tag: 'CustomPageModel', msg: `_request(), error:${result.errMsg}` })
      this.failure = result
      if (!this.isMissing) tellFailure(result)
      this.notifyListeners()
      return false
    }
    this.failure = null
    const { products, starBanner } = result.data
    if (page === 1) {
      this.#refreshes++
      this.banners = toBanners(starBanner)
      this.goods = toGoods(products)
    } else {
      // It would follow a first page that it doesn't belong to.
      if (refreshes !== this.#refreshes) return true
      this.goods = [...this.goods, ...toGoods(products)]
    }
    this.#pages = page
    this.hasMore = products?.length === pageSize
    this.notifyListeners()
    return true
  }
}

/** Those that lead somewhere. */
const toBanners = (banners: readonly (HomeBannerV1 | null)[] | null) =>
  (banners ?? []).flatMap((banner) => {
    const { id, cover, title, link, type } = banner ?? new HomeBannerV1()
    return id !== null && id > 0 && cover && link ? [new HomeBannerV1({ id, cover, title, link, type })] : []
  })
