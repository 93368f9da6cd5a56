import { RouteToPage } from '#common/route/RouteToPage.ts'
import { ChangeNotifier } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

/** The tabs that other pages can switch to, as the payload of "toMainPageTable". */
export const MainPageTableDef = { discoverPage: 0 } as const
export type MainPageTableDef = (typeof MainPageTableDef)[keyof typeof MainPageTableDef]

/** The parts of the discover tab. */
export const DiscoverPart = { square: 0, video: 1 } as const
export type DiscoverPart = (typeof DiscoverPart)[keyof typeof DiscoverPart]

/** Goes back to the main page and shows a part of its discover tab. */
export function showDiscover(part: DiscoverPart): void {
  RouteToPage.toMain()
  EasyEvents.notify({ name: 'toMainPageTable', payload: MainPageTableDef.discoverPage, value: part })
}

/** Which part of the discover tab was asked for; the tab takes it when it shows, or at once. */
class AskedPart extends ChangeNotifier {
  #part: DiscoverPart | null = DiscoverPart.square

  ask(part: DiscoverPart): void {
    this.#part = part
    this.notifyListeners()
  }

  /** Null when nothing was asked for since the last time. */
  take(): DiscoverPart | null {
    const part = this.#part
    this.#part = null
    return part
  }
}

export const askedPart = new AskedPart()
