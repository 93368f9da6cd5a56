import { integer, listOf, record } from '#platform'
import { StarRankData } from './StarRankData.ts'

/** One page of the ranking periods; `count` is how many there are in all. */
export class StarRankList extends record({
  count: integer,
  data: listOf(StarRankData, 'refuse'),
  page: integer,
  size: integer,
}) {}
