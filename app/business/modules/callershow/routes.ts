/*
 * Maps two caller show paths to pages that are imported on demand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const callershowRoutes: AppRoute[] = [
  { path: '/call_show/mine', load: () => import('./mine/MyCallShowPage.tsx') },
  { path: '/call_show/main', load: () => import('./list/CallShowListPage.tsx') },
]
