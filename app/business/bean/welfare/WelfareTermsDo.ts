import { integer, record, text } from '#platform'
import { rowFields } from './rowFields.ts'

/** A condition as the server stores it. */
export class WelfareTermsDo extends record({
  ...rowFields,
  welfareId: integer,
  name: text,
  type: text,
  tId: integer,
  tNum: integer,
  status: integer,
}) {}
