/*
 * Describes an alarm to the shared unlocking flow: its price, how to request it, and what to do,
 * report and show along the way. Nothing runs when the description is made; the flow calls its
 * functions later, and they all work on the same alarm object.
 */
import { AdScene } from '#business/ad/AdHelper.ts'
import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { lumaroo_alarm_unlock } from '#business/report/alarm_clock/lumaroo_alarm_unlock.ts'
import { changed, serviceLocator } from '#platform'
import type { Unlockable } from '../unlock/Unlockable.ts'

/** What `unlock` needs to know of an alarm. */
export const unlockableAlarm = (alarm: AlarmClock): Unlockable => ({
  type: alarm.unlockType,
  price: alarm.payMoney,
  request: () => AlarmClockApi.unlock(String(alarm.id)),
  pause: { before: 200, after: 300 },
  // The mark is set before `changed`, so that whoever listens finds the alarm owned already. The
  // refresh isn't waited for.
  own() {
    alarm.owned = true
    changed(alarm)
    void serviceLocator.get(UserModel).tryRefreshOwnedAlarms({ addClock: alarm })
  },
  recheck: () => serviceLocator.get(UserModel).tryRefreshOwnedAlarms({ noLogin: true }),
  report: (action, step) => lumaroo_alarm_unlock.reportAll(action, step, alarm),
  loginSource: { coin: 2, energy: 1 },
  taskSource: 'alarm',
  adScene: AdScene.alarm,
  hasWhiteAdToasts: false,
  confirmation: { content: (price, currency) => `消耗${price}${currency}解锁？`, hasPicture: false },
  success: { content: '恭喜你，解锁成功！', button: { width: '100%', children: '试听' } },
})
