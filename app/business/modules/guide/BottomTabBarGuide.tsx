import { GuideReport } from '#business/report/guide/GuideReport.ts'
import type { ScrollController } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Guide } from './Guide.tsx'
import { GuideBubble } from './GuideBubble.tsx'
import { GuideSettings } from './GuideSettings.ts'

const discoverTab = 0
const homeTab = 1
/** The two hints, with their bits in the settings and what the usage rows call them. */
const discover = { type: 16, source: 2 }
const custom = { type: 32, source: 3 }

const delay = 5000
/** Who scrolls back this far has seen enough of the list. */
const wayBack = 50

/** Once the home list has been read to its end, points to the discover tab and another time to the custom tab. */
export class BottomTabBarGuide extends Guide {
  readonly guideType = discover.type | custom.type
  isNeedShowDiscover = true
  #list: ScrollController | null = null
  /** How far the home list was scrolled at its end. */
  #bottomOffset = 0
  /** Kept after it has fired, so that the way back up still counts. */
  #delay: { isPending: boolean; timer: ReturnType<typeof setTimeout> } | null = null

  protected override get shownType(): number {
    return this.isNeedShowDiscover ? discover.type : this.guideType
  }

  /** The home tab's list. */
  setAnchorScrollController(list: ScrollController | null): void {
    this.#bottomOffset = 0
    this.#list?.removeListener(this.#onScroll)
    this.#list = list
    list?.addListener(this.#onScroll)
  }

  /** The home list has come to its end. */
  onScrollMaxBottom(): void {
    LogUtil.log({ msg: '--- 滑动到底部 ---' })
    if (this.#delay?.isPending) return
    const timer = setTimeout(() => {
      LogUtil.log({ msg: '--- 延时到了 ---' })
      pending.isPending = false
      void this.show()
    }, delay)
    const pending = { isPending: true, timer }
    this.#delay = pending
    if (this.#list) this.#bottomOffset = this.#list.offset
  }

  cancelDelayShow(): void {
    clearTimeout(this.#delay?.timer)
    this.#delay = null
  }

  /** A tab that was found needs no hint; the custom tab's comes only after the other. */
  async onTabChanged(tab: number): Promise<void> {
    if (tab === homeTab) return
    this.cancelDelayShow()
    const { type, source } = tab === discoverTab ? discover : custom
    if (!(await GuideSettings.isNeedShow(type))) return
    if (type === custom.type && (await GuideSettings.isNeedShow(discover.type))) return
    void this.dismiss()
    void GuideSettings.cancel(type)
    GuideReport.reportEx(2, source)
  }

  override async show(): Promise<void> {
    this.isNeedShowDiscover = await GuideSettings.isNeedShow(discover.type)
    await super.show({ source: this.isNeedShowDiscover ? discover.source : custom.source })
  }

  /** The home tab with this list is gone. The guide lives on, perhaps with the next one's list already. */
  release(list: ScrollController): void {
    if (this.#list !== list) return
    this.cancelDelayShow()
    this.setAnchorScrollController(null)
  }

  protected override buildGuide() {
    const tap = () => {
      GuideReport.reportEx(3, this.source)
      void this.dismiss()
    }
    const isDiscover = this.isNeedShowDiscover
    return (
      <GuideBubble
        kind={isDiscover ? 'discover' : 'custom'}
        text={isDiscover ? '这里有超多你idol的精彩视频哦~' : '明星闹铃、明星壁纸在这里哦~'}
        onTap={tap}
        onClose={() => void this.dismiss()}
      />
    )
  }

  readonly #onScroll = () => {
    if (!this.#delay || !this.#list || this.#bottomOffset === 0) return
    if (this.#bottomOffset - this.#list.offset <= wayBack) return
    this.cancelDelayShow()
    LogUtil.log({ msg: '--- 滑动到底部向上划 ---' })
    void this.show()
  }
}
