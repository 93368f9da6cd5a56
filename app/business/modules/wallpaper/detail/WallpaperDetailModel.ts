import { GrowingPager, type PageLoader } from '#business/base/GrowingPager.ts'
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { FileCache } from '#common/http/FileCache.ts'
import { PermissionManager } from '#common/permission/PermissionManager.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { SetWallpaper, SetWallpaperType } from '#common/set_wallpaper/SetWallpaper.ts'
import { saveToAlbum } from '#common/share/saveToAlbum.ts'
import { LoadingWidget, longestHold } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { tellFileFailure } from '#common/ui/toast/tellFileFailure.ts'
import { K } from '#resources/lang/K.ts'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { WallpaperModel } from '../WallpaperModel.ts'

export interface WallpaperPagerOptions {
  detail: readonly WallpaperDetail[]
  index: number
  /** Asked at the last wallpaper. */
  pageLoader: PageLoader<WallpaperDetail> | null
}

const report = () => ReportHolder.wallpaperDetail()
const chosen = {
  [SetWallpaperType.Lock]: 12,
  [SetWallpaperType.Desktop]: 13,
  [SetWallpaperType.DesktopAndBoth]: 14,
}

/** The wallpapers of the pager, and what a fan does with the one in view. */
export class WallpaperDetailModel extends GrowingPager<WallpaperDetail> {
  wallpapers: readonly WallpaperDetail[]
  index: number
  readonly #saving = new LoadingWidget()

  constructor({ detail, index, pageLoader }: WallpaperPagerOptions) {
    super(pageLoader)
    this.wallpapers = detail
    this.index = index
  }

  get current(): WallpaperDetail {
    return this.wallpapers[this.index]
  }

  start(): void {
    this.onSelect(this.index)
  }

  onSelect(index: number): void {
    this.index = index
    report().showPage(this.current.id)
    void this.loadMore()
  }

  save = (): Promise<void> => {
    this.#saving.showAgain()
    return this.#saveOnce()
  }

  readonly #saveOnce = AsyncLimitCall.wrap2(() => this.#saving.during(this.#save()), undefined)

  async #save(): Promise<void> {
    const { id, coverDetail } = this.current
    if (id !== null) void WallpaperModel.addWallpaperClick(id)
    const wasAllowed = await PermissionManager.get().check(PermissionScene.storage)
    report().saveAction(4, id, !wasAllowed)
    if (!wasAllowed) report().permissionAction(7, id)
    const outcome = await saveToAlbum({ url: coverDetail ?? '' })
    if (!wasAllowed) report().permissionAction(outcome === 'refused' ? 9 : 8, id)
    if (outcome !== 'refused') report().saveAction(outcome === 'saved' ? 5 : 6, id)
  }

  /** Null when the fan would rather not. */
  async set(type: SetWallpaperType | null): Promise<void> {
    const { id, coverDetail } = this.current
    await FutureUtil.wait(150)
    report().permissionAction(type === null ? 15 : chosen[type], id)
    if (type === null) return

    await FutureUtil.wait(100)
    // The dialog stays long enough to be seen.
    const work = Promise.all([this.#hand(coverDetail ?? '', type), FutureUtil.wait(300)])
    const [isSet] = await new LoadingWidget().during(work)
    report().permissionAction(isSet ? 16 : 17, id)
    if (isSet) KToast.show(K.wallpaper_detail_set_success)
    else await tellFileFailure(K.wallpaper_detail_set_failed)
  }

  async #hand(url: string, type: SetWallpaperType): Promise<boolean> {
    LogUtil.log({ tag: 'WallpaperDetail', msg: `_setWallpaper(), 设置类型:${type}` })
    try {
      const setting = SetWallpaper.set(await FileCache.getPath(url), type)
      return (await FutureUtil.within(longestHold, setting, null)) === true
    } catch (error) {
      LogUtil.error({ tag: 'WallpaperDetail', msg: `_setWallpaper(), ${error}` })
      return false
    }
  }

  protected get hasNext(): boolean {
    return this.index < this.wallpapers.length - 1
  }

  protected take(wallpapers: readonly WallpaperDetail[]): void {
    this.wallpapers = [...wallpapers]
    this.notifyListeners()
  }
}
