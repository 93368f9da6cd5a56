import { integer, record, text } from '#platform'

/** So many of one toy that a reward costs, and how many the fan has. */
export class WelfareTerms extends record({
  welfareId: integer,
  type: text,
  tId: integer,
  tNum: integer,
  cover: text,
  currentNum: integer,
}) {}
