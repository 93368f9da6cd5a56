import { number, record, text } from '#platform'

/** One of a fan's balances: "energy" or "coin". */
export class BalanceInfo extends record({ type: text, balance: number }) {}
