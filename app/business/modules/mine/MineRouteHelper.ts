import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle, PageEntry } from '#platform'

const open = (load: PageEntry['load']): EntryHandle => RouteManager.instance.open({ load })

/** Opens the pages that only the fan's own page leads to. */
export class MineRouteHelper {
  static toMyWelfarePage = () => open(() => import('./welfare/MyWelfarePage.tsx'))
  static toFeedBackPage = () => open(() => import('./feedback/FeedBackPage.tsx'))
  static toSettingsPage = () => open(() => import('./settings/SettingsPage.tsx'))
}
