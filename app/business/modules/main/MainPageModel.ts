import type { ReactNode } from 'react'
import { AdHelper } from '#business/ad/AdHelper.ts'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { OcpxHelper } from '#common/ocpx_helper/OcpxHelper.ts'
import { ChangeNotifier, Life, lifecycle } from '#platform'
import { type EasyEvent, EasyEvents } from '#system/utils/EasyEvents.ts'
import { BottomTabBarGuide } from '../guide/BottomTabBarGuide.ts'
import { DiscoveryMainPage } from './DiscoveryMainPage.tsx'

/** The tabs that other pages can switch to, as the payload of "toMainPageTable". */
export const MainPageTableDef = { discoverPage: 0 } as const
export type MainPageTableDef = (typeof MainPageTableDef)[keyof typeof MainPageTableDef]

export type OpenTab = (life: Life) => ReactNode

const homeTab = 1
/** What a tap on a tab is called in the usage rows; the home tab sends none. */
const tapActions: Record<number, string> = { 0: '17', 2: '18' }

/** Which tab of the main page is shown. A tab is made when it is first shown, and then stays. */
export class MainPageModel extends ChangeNotifier {
  currentTab = homeTab
  readonly tabs: (ReactNode | null)[]
  readonly #life = new Life()
  readonly #openTabs: readonly OpenTab[]

  constructor(openTabs: readonly OpenTab[]) {
    super()
    this.#openTabs = openTabs
    this.tabs = openTabs.map(() => null)
  }

  start(): void {
    void AdHelper.loadAd()
    void OcpxHelper.report()
    this.#show(homeTab)
    EasyEvents.register('toMainPageTable', { valueListener: this.#jumpToPage })
    this.#life.onEnd(() => EasyEvents.unregister('toMainPageTable', { listener: this.#jumpToPage }))
    this.#life.onEnd(
      lifecycle.onChange((state) => EasyEvents.notify({ name: 'app_lifecycle_state', payload: state })),
    )
  }

  override dispose(): void {
    this.#life.end()
    super.dispose()
  }

  /** `subTab` is the part of the discover tab to open. */
  onTap(
    index: number,
    { clickTableBtn = true, subTab = null }: { clickTableBtn?: boolean; subTab?: number | null } = {},
  ): void {
    const action = tapActions[index]
    if (clickTableBtn && action !== undefined) ReportHolder.homePage().setNormalAction(action)
    if (index === MainPageTableDef.discoverPage) {
      DiscoverReport.currentSource = clickTableBtn ? 2 : 1
      if (subTab !== null) DiscoveryMainPage.OPENINDEX = subTab
    }
    if (index === this.currentTab) return

    BottomTabBarGuide.onTabChanged(index)
    EasyEvents.notify({ name: 'main_page_hidden_changed', value: this.currentTab, extra: 1 })
    this.currentTab = index
    EasyEvents.notify({ name: 'main_page_hidden_changed', value: index, extra: 0 })
    this.#show(index)
  }

  /** A tab that is new hears nothing of the switch that makes it. */
  #show(index: number): void {
    this.tabs[index] ??= this.#openTabs[index]?.(this.#life) ?? null
    this.notifyListeners()
  }

  readonly #jumpToPage = ({ payload, value }: EasyEvent<MainPageTableDef>) => {
    if (payload !== null) this.onTap(payload, { clickTableBtn: false, subTab: value })
  }
}
