import { integer, record, text } from '#platform'

export const starFields = {
  coverImg: text,
  detailBack: text,
  id: integer,
  isIndex: integer,
  name: text,
  version: text,
}

/** The star whose voice an alarm has. */
export class StarInfo extends record(starFields) {}
