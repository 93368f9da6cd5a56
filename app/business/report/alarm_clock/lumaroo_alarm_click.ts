/*
 * Writes a row for a tap on an alarm. Price and type come from the alarm itself, while the shared
 * UserModel decides whether it counts as owned.
 */
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { isOwned } from '#business/model/alarm_clock/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { integer, serviceLocator } from '#platform'
import { reportTable } from '#tellus'
import { alarmKeys } from './alarmKeys.ts'

const Tracer = reportTable('lumaroo_alarm_click', {
  action: integer,
  alarm_state: integer,
  alarm_type: integer,
  source: integer,
  alarm_id: '',
  alarm_title: '',
  alarm_price: '0',
})

/**
 * The table's own codes for the ways to unlock. A new UnlockType needs an entry here, or
 * alarm_type would be undefined.
 */
const types = {
  [UnlockType.Unknown]: 0,
  [UnlockType.Free]: 1,
  [UnlockType.Ad]: 2,
  [UnlockType.Coin]: 3,
  [UnlockType.Energy]: 4,
}

export const lumaroo_alarm_click = {
  /**
   * 1 set tapped, 2 a preview started. The source: 1 home, 2 the alarm page, 3 a star's album, 4 my alarms, 5 a star's
   * page, 100 any other.
   */
  reportAll(action: number, source: number, alarm: AlarmClock | null): void {
    if (alarm === null) return
    // An owned alarm that costs 30 coins gives alarm_state 1, alarm_type 3 and alarm_price "30".
    new Tracer({
      action,
      alarm_state: isOwned(alarm, serviceLocator.get(UserModel)) ? 1 : 2,
      alarm_type: types[alarm.unlockType],
      source,
      ...alarmKeys(alarm),
    }).report({ isForce: true })
  },
}
