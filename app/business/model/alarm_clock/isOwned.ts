import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import type { UserModel } from '../UserModel.ts'

/** Whether the fan may play and set an alarm. The user model knows what was bought, whichever list shows it. */
export const isOwned = (alarm: AlarmClock, user: UserModel): boolean =>
  alarm.unlockType === UnlockType.Free || user.alarmAsset(String(alarm.id)) !== null
