import { boolean, integer, key, record, text } from '#platform'

/** An alarm that is set on this phone, as the phone's own store keeps it. */
export class LocalAlarmClock extends record({
  /** Given by the store. */
  id: text,
  /** Milliseconds. */
  createDate: key('createDate', integer),
  desc: text,
  desc2: text,
  isClosed: key('isClosed', boolean),
  needRing: key('needRing', boolean),
  alarmInfoId: key('alarmInfoId', integer),
  triggerHour: key('triggerHour', integer),
  triggerMinutes: key('triggerMinutes', integer),
  /** Weekdays from 1 (Monday) to 7, each followed by a comma. An empty text rings once. */
  repeat: text,
  /** The star alarm's id. */
  mediaId: key('mediaId', text),
  localImagePath: key('localImagePath', text),
  localAlarmPath: key('localAlarmPath', text),
  localIconPath: key('localIconPath', text),
  mediaType: key('mediaType', text),
}) {}
