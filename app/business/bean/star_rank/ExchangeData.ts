import { integer, record, text } from '#platform'

/** So much energy for so many points. */
export class ExchangeData extends record({
  desc: text,
  energyNum: integer,
  name: text,
  points: integer,
}) {}
