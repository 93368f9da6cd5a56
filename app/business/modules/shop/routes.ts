import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const shopRoutes: RouteEntry[] = [{ path: '/shop_page/main', load: plainPage('能量商店') }]
