/*
 * Ties the alarm page's path to code that loads on demand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const alarmClockRoutes: AppRoute[] = [
  { path: '/alarm_clock/main', load: () => import('./main/AlarmClockMainPage.tsx') },
]
