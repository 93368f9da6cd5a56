import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const starRankRoutes: AppRoute[] = [
  { path: '/star_team/main', load: plainPage('明星战队') },
  { path: '/star_rank/main', load: plainPage('明星榜') },
  { path: '/star_rank/detail', load: plainPage('榜单') },
  { path: '/star_rank/vote', load: plainPage('打榜'), onlyWithParams: true },
]
