import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

export interface FeedOptions {
  /** 1 home, 2 the latest term, 3 the past terms, 8 a star's page, whose feed goes on with nothing else. */
  source: number
  seedEntries: readonly CarefullyFeedBean[]
  /** The one that plays first. */
  seedIndex: number
}

/** Opens the featured videos as a feed in which one plays at a time. */
export function openCarefullyChosenFeed(options: FeedOptions): EntryHandle {
  return RouteManager.instance.open({ load: () => import('./CarefullyChosenFeedPage.tsx') }, options)
}
