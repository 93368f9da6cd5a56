/*
 * Maps the shop's path to its page, whose script is imported only on load.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const shopRoutes: AppRoute[] = [{ path: '/shop_page/main', load: () => import('./ShopPage.tsx') }]
