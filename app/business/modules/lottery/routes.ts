import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const lotteryRoutes: AppRoute[] = [{ path: '/lottery/main', load: plainPage('盲盒') }]
