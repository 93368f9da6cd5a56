import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const starRankRoutes: RouteEntry[] = [
  { path: '/star_team/main', load: plainPage('明星战队') },
  { path: '/star_rank/main', load: plainPage('明星榜') },
  { path: '/star_rank/detail', load: plainPage('榜单') },
  { path: '/star_rank/vote', load: plainPage('打榜') },
]
