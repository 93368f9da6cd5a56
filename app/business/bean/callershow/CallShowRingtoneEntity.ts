import { integer, record, text } from '#platform'

/** A ringtone as the phone's caller-show service keeps it. */
export class CallShowRingtoneEntity extends record({
  ringName: text,
  ringPath: text,
  ringUrl: text,
  date: integer,
}) {}
