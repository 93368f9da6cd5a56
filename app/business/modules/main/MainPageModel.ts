import { AdHelper } from '#business/ad/AdHelper.ts'
import { LazyTabs, type OpenTab } from '#business/base/tabs/LazyTabs.ts'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { askedPart, type DiscoverPart, MainPageTableDef } from '#business/route/mainPageTable.ts'
import { OcpxHelper } from '#common/ocpx_helper/OcpxHelper.ts'
import { type Life, lifecycle } from '#platform'
import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { BottomTabBarGuide } from '../guide/BottomTabBarGuide.tsx'
import { GuideManager } from '../guide/GuideManager.ts'

const homeTab = 1
/** What a tap on a tab is called in the usage rows; the home tab sends none. */
const tapActions: Record<number, string> = { 0: '17', 2: '18' }

/** Which tab of the main page is shown. */
export class MainPageModel extends LazyTabs {
  readonly #life: Life

  constructor(openTabs: readonly OpenTab[], life: Life) {
    super(openTabs, life, homeTab)
    this.#life = life
  }

  start(): void {
    void AdHelper.loadAd()
    void OcpxHelper.report()
    this.show(homeTab)
    this.#life.onEnd(EasyEvents.register('toMainPageTable', { valueListener: this.#jumpToPage }))
    this.#life.onEnd(
      lifecycle.onChange((state) => EasyEvents.notify({ name: 'app_lifecycle_state', payload: state })),
    )
  }

  /** `subTab` is the part of the discover tab to open. */
  onTap(
    index: number,
    { clickTableBtn = true, subTab = null }: { clickTableBtn?: boolean; subTab?: DiscoverPart | null } = {},
  ): void {
    const action = tapActions[index]
    if (clickTableBtn && action !== undefined) ReportHolder.homePage().setNormalAction(action)
    if (index === MainPageTableDef.discoverPage) {
      DiscoverReport.currentSource = clickTableBtn ? 2 : 1
      if (subTab !== null) askedPart.ask(subTab)
    }
    if (index === this.currentTab) return

    void GuideManager.getInstance().getGuide(BottomTabBarGuide).onTabChanged(index)
    EasyEvents.notify({ name: 'main_page_hidden_changed', value: this.currentTab, extra: 1 })
    this.currentTab = index
    EasyEvents.notify({ name: 'main_page_hidden_changed', value: index, extra: 0 })
    // A tab that is new hears nothing of the switch that makes it.
    this.show(index)
  }

  readonly #jumpToPage = ({ payload, value }: EasyEvent<number>) => {
    if (payload !== null) this.onTap(payload, { clickTableBtn: false, subTab: value as DiscoverPart | null })
  }
}
