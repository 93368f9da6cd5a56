import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const alarmClockRoutes: RouteEntry[] = [{ path: '/alarm_clock/main', load: plainPage('明星闹铃') }]
