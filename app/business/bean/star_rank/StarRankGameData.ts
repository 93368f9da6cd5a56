import { integer, record, text } from '#platform'

/** A web game whose score becomes points for a star. */
export class StarRankGameData extends record({
  link: text,
  /** What the game's own endpoints call it. */
  type: text,
  name: text,
  /** Given through this game today. */
  points: integer,
}) {
  /** The games ask for it, but the server doesn't say. */
  nper: string | null = null
}
