import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

/** The fan's own alarms. The source: 1 the alarm page, 2 the mine page. */
export function openMyAlarmClocks(source: 1 | 2): EntryHandle {
  return RouteManager.instance.open({ load: () => import('./mine/MyAlarmClockPage.tsx') }, { source })
}
