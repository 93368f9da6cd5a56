import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import { BaseModel, type BindModelView } from '#business/base/BaseModel.ts'
import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'

type Feed = CarefullyFeedBean[]

/** All videos of these terms in a row; one that stands in two terms comes twice. */
export const feedOf = (terms: readonly CarefullyChosenResult[]): Feed =>
  terms.flatMap(({ list, term: termId, termName }) => CarefullyFeedBean.covert(list, { termId, termName }))

/** A video that the feed has already keeps its place and takes the newer term. */
export function mergeFeeds(feed: readonly CarefullyFeedBean[], more: readonly CarefullyFeedBean[]): Feed {
  const merged = [...feed]
  const places = new Map(feed.map(({ videoInfo }, at) => [videoInfo?.videoId ?? null, at]))
  for (const entry of more) {
    const id = entry.videoInfo?.videoId ?? null
    const at = id === null ? merged.length : (places.get(id) ?? merged.length)
    merged[at] = entry
    places.set(id, at)
  }
  return merged
}

/** The videos that a feed was opened with, and then those of the past featured terms. */
export class CarefullyChosenFeedModel extends BaseModel<Feed | null> {
  itemsOf = (feed: Feed | null) => feed ?? []
  keyOf = ({ videoInfo }: CarefullyFeedBean) => videoInfo?.videoId ?? null
  protected readonly seed: readonly CarefullyFeedBean[]

  constructor(view: BindModelView<Feed | null>, seed: readonly CarefullyFeedBean[]) {
    super(view)
    this.seed = seed
  }

  protected async onLoadData(page: number): Promise<Feed | null> {
    const { success, data: terms } = await DiscoverApi.pastFeatures(page)
    if (!success) return null
    return mergeFeeds(page === 1 ? this.seed : [], feedOf(terms ?? []))
  }

  protected isDataLoadFailed(feed: Feed | null) {
    return feed === null
  }

  protected isDataEmpty(feed: Feed | null) {
    return feed?.length === 0
  }

  protected isDataNotFullPage(feed: Feed | null, size: number) {
    return feed !== null && feed.length < size
  }
}
