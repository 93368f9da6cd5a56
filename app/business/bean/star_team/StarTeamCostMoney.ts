import { number, record, text } from '#platform'

/** A payment within a web game; `source` is what the game calls it. */
export class StarTeamCostMoney extends record({ source: text, unlockMoney: number, unlockType: text }) {}
