import { WallpaperRequest } from '#business/api/wallpaper/WallpaperRequest.ts'
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { WallpaperHot } from '#business/bean/wallpaper/WallpaperHot.ts'
import type { WallpaperToday } from '#business/bean/wallpaper/WallpaperToday.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { ChangeNotifier } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

interface MoreOrError {
  error: boolean
  /** Further pages may follow. */
  more: boolean
}

const log = (msg: string) => LogUtil.log({ tag: 'Wallpaper', msg })

/** Today's new wallpapers, and the hot ones page by page. */
export class WallpaperModel extends ChangeNotifier {
  /** Null until it has come once. */
  today: WallpaperToday | null = null
  hotPages: ReadonlyMap<number, WallpaperHot> | null = null
  /** True when both parts have come. */
  readonly refreshAll = AsyncLimitCall.wrap(() => this.#refreshAll(), true)
  readonly loadMoreHot = AsyncLimitCall.wrap<MoreOrError>(() => this.#loadMoreHot(), {
    error: false,
    more: true,
  })

  /** Tells the server that a wallpaper was of use. */
  static async addWallpaperClick(id: number): Promise<void> {
    log(`addWallpaperClick(), 壁纸点赞,id:${id}`)
    const result = await WallpaperRequest.wallPaperAddClick(id)
    if (result.failed) log(`addWallpaperClick(), error:${result.errMsg}`)
  }

  get pageCount(): number {
    return this.hotPages?.size ?? 0
  }

  get hotCount(): number {
    return this.hotList.length
  }

  get hotList(): WallpaperDetail[] {
    const pages = [...(this.hotPages?.values() ?? [])]
    return pages.flatMap(({ list }) => list ?? []).filter((wallpaper) => wallpaper !== null)
  }

  /** Takes a page that the full-screen pager has loaded. */
  addHostList(page: number, list: readonly WallpaperDetail[]): void {
    this.#store(page, new WallpaperHot({ page, list: [...list] }))
    log(`--- add hot page = ${page} , d = ${list.length}, hot = ${[...(this.hotPages?.keys() ?? [])]}`)
    this.notifyListeners()
  }

  async #refreshAll(): Promise<boolean> {
    const [today, hot] = await Promise.all([this.#loadToday(), this.#loadHot(1)])
    const success = today && !hot.error
    this.notifyListeners()
    return success
  }

  async #loadMoreHot(): Promise<MoreOrError> {
    log(`_loadMoreHot(), 当前页:${this.pageCount}`)
    const result = await this.#loadHot(this.pageCount + 1)
    if (!result.error) this.notifyListeners()
    return result
  }

  /** Here, since the list may have stopped waiting for the answer. */
  #tellFailure(result: HttpResult<unknown>): void {
    if (!this.isDisposed) tellFailure(result)
  }

  async #loadToday(): Promise<boolean> {
    const result = await WallpaperRequest.wallPaperToday()
    if (result.failed || result.data === null) {
      log(`loadData(), 获取today数据失败:${result.errMsg}`)
      this.#tellFailure(result)
      return false
    }
    this.today = result.data
    return true
  }

  async #loadHot(page: number): Promise<MoreOrError> {
    const result = await WallpaperRequest.wallpaperHot(page)
    if (result.failed) {
      log(`loadHotData(), 拉取hot, 页:${page}, 数据失败:${result.errMsg}`)
      this.#tellFailure(result)
      return { error: true, more: true }
    }
    if (!result.data?.list?.length) return { error: false, more: false }
    if (page === 1) this.hotPages = null
    this.#store(page, result.data)
    return { error: false, more: true }
  }

  /** Pages follow each other without a gap: one that comes after a refresh has begun them anew is of no use. */
  #store(page: number, hot: WallpaperHot): void {
    if (page <= this.pageCount + 1) this.hotPages = new Map(this.hotPages).set(page, hot)
  }
}
