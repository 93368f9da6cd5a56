import { integer, record, text } from '#platform'

/** The fan's energy after a reward; unlike the user's own `BalanceInfo` it is always whole. */
export class BalanceInfo extends record({ type: text, balance: integer }) {}
