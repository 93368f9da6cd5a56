import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const lotteryRoutes: RouteEntry[] = [{ path: '/lottery/main', load: plainPage('盲盒') }]
