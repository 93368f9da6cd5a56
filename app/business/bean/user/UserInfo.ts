import { boolean, integer, listOf, record, text } from '#platform'
import { BalanceInfo } from './BalanceInfo.ts'

/** A fan's profile and balances on the app server; the login has a record of its own. */
export class UserInfo extends record({
  avatar: text,
  id: integer,
  nickname: text,
  identity: text,
  isRealName: boolean,
  /** 0 or 50 passed, 20 or 21 refused, anything else under review. */
  avatarReview: integer,
  balanceInfo: listOf(BalanceInfo),
}) {}
