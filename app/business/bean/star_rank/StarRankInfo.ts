import { integer, raw, record, text } from '#platform'

/** A star within a ranking period. */
export class StarRankInfo extends record({
  avatar: text,
  createdAt: text,
  deletedAt: text,
  id: integer,
  name: text,
  pick: raw,
  /** The period. */
  pickId: integer,
  points: integer,
  updatedAt: text,
}) {}
