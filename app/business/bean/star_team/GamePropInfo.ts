import { boolean, integer, number, record, text } from '#platform'

/** Something that helps in a web game, and what it costs. */
export class GamePropInfo extends record({
  game: text,
  id: integer,
  isHave: boolean,
  name: text,
  unlockMoney: number,
  unlockType: text,
}) {}
