/*
 * Ties the mine page's path to a script that is loaded on demand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const mineRoutes: AppRoute[] = [{ path: '/mine_page/main', load: () => import('./main/MinePage.tsx') }]
