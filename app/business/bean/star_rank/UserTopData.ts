import { integer, key, record, text } from '#platform'

/** A supporter of one star. */
export class UserTopData extends record({
  avatar: text,
  name: key('nickname', text),
  points: integer,
}) {}
