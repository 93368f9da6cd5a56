/*
 * Keeps two sets of caller shows side by side: `settings`, read from the phone through
 * CallShowMgrProxy, and `owned`, paged through CallShowModel. Loading page 1 of `owned` also
 * rereads the phone, so one refresh renews both. A switch is written to the phone as a copy, and
 * the shown record changes after the phone has agreed. Phone calls that fail are logged and give
 * null, which the methods here take as no answer.
 */
import { ListState } from '#business/base/ListState.ts'
import type { CallShowSettingEntity } from '#business/bean/callershow/CallShowSettingEntity.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CallShowMgrProxy } from '#business/model/callershow/CallShowMgrProxy.ts'
import { CallShowModel } from '#business/model/callershow/CallShowModel.ts'
import { MineCallShowReport } from '#business/report/callershow/MineCallShowReport.ts'
import { askOnce } from '#common/permission/askOnce.ts'
import { PermissionScene } from '#common/permission/PermissionScene.ts'
import { ChangeNotifier, changed } from '#platform'
import { AsyncLimitCall } from '#system/utils/AsyncLimitCall.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { setOnPhone } from '../callShowLook.ts'
import { openCallShowPager } from '../openCallShowPager.ts'

/** The caller shows that are set on this phone, and those that the fan unlocked. */
export class MyCallShowsModel extends ChangeNotifier {
  /** Null until the phone has answered. */
  settings: readonly CallShowSettingEntity[] | null = null
  readonly owned
  readonly #source: 1 | 2
  #isCounted = false
  /**
   * Number of the latest phone read. When reads overlap, an answer with an older number is
   * dropped, so stale records can't replace newer ones.
   */
  #newestRead = 0
  readonly #mayShow = askOnce(PermissionScene.callShow)

  /** Opened from 2 the mine page, 1 elsewhere. */
  constructor(source: 1 | 2) {
    super()
    this.#source = source
    const readPhone = () => FutureUtil.told(this.readPhone(), undefined)
    this.owned = new ListState(
      class extends CallShowModel {
        /**
         * For page 2 the second entry is just `false`, which Promise.all passes through; the phone
         * is asked along with page 1 alone.
         */
        protected override async onLoadData(page: number, size: number) {
          const [owned] = await Promise.all([super.onLoadData(page, size), page === 1 && readPhone()])
          return owned
        }
      },
      { onDataLoaded: () => this.#count() },
    )
  }

  report(action: number, more: Parameters<typeof MineCallShowReport.reportEx>[2] = {}): void {
    MineCallShowReport.reportEx(action, this.#source, more)
  }

  /** A read that fails leaves what is shown. */
  async readPhone(): Promise<void> {
    const read = ++this.#newestRead
    const settings = await CallShowMgrProxy.queryAllCallerShow().catch(failed('queryAllCallerShow'))
    // If read 1 answers after read 2 has begun, 1 !== 2 and its result is dropped.
    if (settings === null || read !== this.#newestRead) return
    this.settings = settings
    this.notifyListeners()
  }

  /** The switch follows once the phone has agreed. */
  async turn(setting: CallShowSettingEntity, isOn: boolean): Promise<void> {
    this.report(isOn ? 2 : 3, named(setting))
    // Switching off needs no permission. A refusal ends here with nothing written, though the tap
    // has been reported.
    if (isOn && !(await this.#mayShow())) return
    const status = isOn ? 1 : 0
    // The copy keeps the prototype, so the entity's methods work on it, while `setting` itself
    // still shows the old state if the phone refuses.
    const wanted = Object.assign(Object.create(Object.getPrototypeOf(setting)), setting, { status })
    const isTaken = await CallShowMgrProxy.updateCallShowSettings(wanted).catch(
      failed('updateCallShowSettings'),
    )
    if (!isTaken) return
    setting.status = status
    changed(setting)
    // Another read may have put newer records in place meanwhile, with the old state.
    if (!this.settings?.includes(setting)) await this.readPhone()
  }

  /** Plays what the phone holds; without a file there, the server's video. */
  readonly play = AsyncLimitCall.wrap2(async (setting: CallShowSettingEntity) => {
    this.report(4, named(setting))
    const path = await CallShowMgrProxy.getCallShowPath(setting.showId).catch(failed('getCallShowPath'))
    // The path can arrive after the page has gone; then no pager may open.
    if (this.isDisposed) return
    const { m3u8Url, coverUrl, showName } = setting.showEntity ?? {}
    const video = new VideoItemBean({
      videoId: setting.showId,
      m3u8Path: m3u8Url,
      jpg: coverUrl,
      name: showName,
      tagId: setOnPhone,
    })
    openCallShowPager({
      entities: [video],
      position: 0,
      source: 7,
      sourceOf: () => (path ? { kind: 'file', path } : null),
    })
  }, undefined)

  playOwned({ videoId, name }: VideoItemBean, position: number): void {
    this.report(6, { callShowId: videoId, callShowTitle: name })
    // The spread gives the pager an array of its own, in which `position` counts.
    openCallShowPager({ entities: [...this.owned.items], position, source: 7, isNeedCache: true })
  }

  override dispose(): void {
    this.owned.dispose()
    super.dispose()
  }

  #count(): void {
    // Further loads call this again, but the totals are reported once, after the first. Settings
    // that are still null count as 0.
    if (this.#isCounted) return
    this.#isCounted = true
    const isOn = ({ status }: CallShowSettingEntity) => status === 1
    this.report(1, {
      callShowTotalNum: String(this.owned.items.length),
      callShowSettingNum: String(this.settings?.filter(isOn).length ?? 0),
    })
  }
}

const named = ({ showEntity }: CallShowSettingEntity) => ({
  callShowId: showEntity?.showId,
  callShowTitle: showEntity?.showName,
})

/**
 * Makes a rejection handler that names the failed method in the log.
 */
const failed = (method: string) => (error: unknown) => {
  LogUtil.error({ tag: 'CallShow', msg: `${method}(), ${error}` })
  return null
}
