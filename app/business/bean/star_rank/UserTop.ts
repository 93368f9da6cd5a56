import { integer, listOf, record } from '#platform'
import { StarRankGameData } from './StarRankGameData.ts'
import { UserTopData } from './UserTopData.ts'

/** A star's first supporters in a period, and where the fan stands among them. */
export class UserTop extends record({
  myContribution: UserTopData,
  top: listOf(UserTopData, 'refuse'),
  games: listOf(StarRankGameData, 'refuse'),
  /** Support cards that the fan still has. */
  cardNumber: integer,
  myRank: integer,
}) {}
