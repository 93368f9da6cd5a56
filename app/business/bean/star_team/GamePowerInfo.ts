import { integer, number, record, text } from '#platform'

/** The fan's power in a web game; the price is that of more. Only the game knows the units of its refill. */
export class GamePowerInfo extends record({
  game: text,
  maxPower: integer,
  num: integer,
  resetSecond: integer,
  resetTime: integer,
  unlockMoney: number,
  unlockType: text,
}) {}
