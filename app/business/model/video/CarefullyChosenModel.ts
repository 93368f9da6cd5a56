import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import { pagedList } from '#business/base/pagedList.ts'

/** The past featured terms. */
export class CarefullyChosenModel extends pagedList(DiscoverApi.pastFeatures, (terms) => terms, {
  keyOf: ({ term }) => term,
}) {
  /** Counts a share; the answer has the new number. */
  static forward = DiscoverApi.forward
  /** Likes a video or takes the like back; the answer has the new number. */
  static giveThumb = DiscoverApi.giveThumb
}
