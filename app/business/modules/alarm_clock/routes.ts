import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const alarmClockRoutes: AppRoute[] = [{ path: '/alarm_clock/main', load: plainPage('明星闹铃') }]
