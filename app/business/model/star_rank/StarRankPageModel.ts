/*
 * Turns the star rank request into a paged list whose items are keyed by `id`.
 */
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { pagedList } from '#business/base/pagedList.ts'

/** The ranking periods. */
export class StarRankPageModel extends pagedList(StarRankApi.starRankList, ({ data }) => data, {
  showsEmptyList: true,
  keyOf: ({ id }) => id,
}) {}
