import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const mineRoutes: AppRoute[] = [{ path: '/mine_page/main', load: plainPage('我的') }]
