import { integer, key, number, record, text } from '#platform'
import { mediaTypeOf } from './MediaType.ts'
import { StarInfo } from './StarInfo.ts'
import { UnlockType, unlockTypeOf } from './UnlockType.ts'

/** A star-voice alarm as the server offers it; `LocalAlarmClock` is one that is set on the phone. */
export class AlarmClock extends record(
  {
    alarmType: text,
    alarmUrl: text,
    coverImg: text,
    coverGround: text,
    detailBack: text,
    duration: integer,
    id: integer,
    isTop: integer,
    mainTitle: text,
    payMoney: number,
    playNum: integer,
    startAt: text,
    subTitle: text,
    /** Several are joined by ",". */
    tag: text,
    topSort: integer,
    unlockTypeText: key('unlock_type', text),
    starInfo: StarInfo,
  },
  { omitEmpty: true },
) {
  /** The server doesn't say; whoever knows the fan's alarms sets it. */
  owned = false
  /** The downloaded `coverGround`, `alarmUrl` and `coverImg`; empty texts until they are there. */
  localImagePath = ''
  localAlarmPath = ''
  localIconPath = ''

  get unlockType(): UnlockType {
    return unlockTypeOf(this.unlockTypeText)
  }

  get mediaType() {
    return mediaTypeOf(this.alarmType)
  }

  get isOwned(): boolean {
    return this.unlockType === UnlockType.Free || this.owned
  }
}
