import { listOf, record } from '#platform'
import { AlarmClock } from './AlarmClock.ts'
import { starFields } from './StarInfo.ts'

/** A star's collection of alarms, one page of it. */
export class StarDetail extends record(
  { ...starFields, alarms: listOf(AlarmClock, 'refuse') },
  { omitEmpty: true },
) {}
