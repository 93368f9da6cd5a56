/*
 * Builds a video feed page by page: page 1 begins with the seed, and the entries of past featured
 * terms are merged into it by video id. The result also tells how loading went, as null means
 * failure and an empty list means nothing new.
 */
import { DiscoverApi } from '#business/api/DiscoverApi.ts'
import { BaseModel, type BindModelView } from '#business/base/BaseModel.ts'
import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'

type Feed = CarefullyFeedBean[]

/** The videos that a feed was opened with, and then those of the past featured terms. */
export class CarefullyChosenFeedModel extends BaseModel<Feed | null> {
  itemsOf = (feed: Feed | null) => feed ?? []
  protected readonly seed: readonly CarefullyFeedBean[]

  constructor(view: BindModelView<Feed | null>, seed: readonly CarefullyFeedBean[]) {
    super(view)
    this.seed = seed
  }

  protected async onLoadData(page: number): Promise<Feed | null> {
    const { success, data: terms } = await DiscoverApi.pastFeatures(page)
    const feed = page === 1 ? [...this.seed] : []
    // With a seed, a failed or empty answer still gives a list: the seed on page 1, an empty one
    // later. Without a seed it gives null.
    if (!success || !terms?.length) return this.seed.length > 0 ? feed : null
    for (const { list, term: termId, termName } of terms) {
      for (const entry of CarefullyFeedBean.covert(list, { termId, termName })) {
        const id = entry.videoInfo?.videoId ?? null
        const at = id === null ? -1 : feed.findIndex(({ videoInfo }) => videoInfo?.videoId === id)
        // A known video is replaced in its place, so a seeded one keeps its position; entries
        // without an id are appended.
        if (at >= 0) feed[at] = entry
        else feed.push(entry)
      }
    }
    return feed
  }

  protected isDataLoadFailed(feed: Feed | null) {
    return feed === null
  }

  /** A later page that brings nothing is asked for again. */
  protected isDataEmpty(feed: Feed | null) {
    return this.page > 1 && feed?.length === 0
  }

  protected isDataNotFullPage(feed: Feed | null, size: number) {
    return feed !== null && feed.length > 0 && feed.length < size
  }
}
