import { integer, record, required, text } from '#platform'
import { AlarmClock } from './AlarmClock.ts'

/** An alarm that a fan owns. */
export class Asset extends record({
  userId: integer,
  /** Takes the place of the alarm's own background. */
  detailBack: text,
  alarmInfo: required(AlarmClock),
}) {}
