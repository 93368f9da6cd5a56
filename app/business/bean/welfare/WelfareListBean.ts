import { integer, listOf, record } from '#platform'
import { welfareItem } from './welfareItem.ts'

export class WelfareListBean extends record(
  {
    /** The server's time in seconds, from which the countdowns run. */
    timeStamp: integer,
    list: listOf(welfareItem, 'refuse'),
  },
  { omitEmpty: true },
) {}
