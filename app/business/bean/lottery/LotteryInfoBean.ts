import { integer, listOf, record, required, text } from '#platform'
import { Pool } from './Pool.ts'

/** The blind boxes as this fan may open them. */
export class LotteryInfoBean extends record(
  {
    pool: listOf(Pool, 'refuse'),
    freeRemain: integer,
    chargeRemain: integer,
    coinType: text,
    /** The fan's energy, and what a further box costs of it. */
    balance: integer,
    price: integer,
    /** Who won what lately. */
    shufflingList: required(listOf(text, 'refuse')),
  },
  { omitEmpty: true },
) {}
