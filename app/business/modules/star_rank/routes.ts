/*
 * Maps this module's paths to pages that are imported only when load is called. /star_team/main
 * and /star_rank/detail share one page.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const starRankRoutes: AppRoute[] = [
  { path: '/star_team/main', load: () => import('./detail/StarRankListPage.tsx') },
  { path: '/star_rank/main', load: () => import('./list/StarRankPage.tsx') },
  { path: '/star_rank/detail', load: () => import('./detail/StarRankListPage.tsx') },
  {
    path: '/star_rank/vote',
    load: () => import('./energy/StarRankEnergyVotePage.tsx'),
    onlyWithParams: true,
  },
]
