import { StarRankApi } from '#business/api/StarRankApi.ts'
import { pagedList } from '../base/pagedList.ts'

/** The ranking periods. */
export class StarRankPageModel extends pagedList(StarRankApi.starRankList, ({ data }) => data, {
  showsEmptyList: true,
}) {}
