import type { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

/** Opens the ways to give a star points. */
export function openStarRankVotePage(star: StarRankInfo): EntryHandle {
  return RouteManager.instance.open({ load: () => import('./StarRankVotePage.tsx') }, { star })
}
