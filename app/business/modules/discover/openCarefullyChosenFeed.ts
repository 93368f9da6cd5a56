import { plainPage } from '#business/base/plainPage.tsx'
import type { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle } from '#platform'

interface Options {
  /** 1 home, 2 the latest term, 3 the past terms, 8 a star's page, whose feed goes on with nothing else. */
  source: number
  seedEntries: readonly CarefullyFeedBean[]
  /** The one that plays first. */
  seedIndex: number
}

/** Opens the featured videos as a feed in which one plays at a time. */
export function openCarefullyChosenFeed(options: Options): EntryHandle {
  return RouteManager.instance.open({ load: plainPage('星港精选') }, { ...options })
}
