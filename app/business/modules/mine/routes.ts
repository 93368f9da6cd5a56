import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const mineRoutes: RouteEntry[] = [{ path: '/mine_page/main', load: plainPage('我的') }]
