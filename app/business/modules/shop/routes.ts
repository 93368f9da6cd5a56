import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const shopRoutes: AppRoute[] = [{ path: '/shop_page/main', load: plainPage('能量商店') }]
