import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { alarmKeys } from '#business/report/alarm_clock/alarmKeys.ts'
import { lumaroo_alarm_setting } from '#business/report/alarm_clock/lumaroo_alarm_setting.ts'
import { defaultOnPlayAlarmClock } from './defaultOnPlayAlarmClock.ts'
import { defaultOnTrySetAlarm } from './defaultOnTrySetAlarm.ts'

type Told = (alarm: ReturnType<typeof alarmKeys>) => void

/** What taps on a list's alarms do. The source: 2 the alarm page, 3 a star's album, 4 my alarms. */
export const listTaps = (source: 2 | 3 | 4, on: { played: Told; set: Told }) => ({
  onTryPlaying(alarm: AlarmClock): void {
    if (defaultOnPlayAlarmClock(alarm, source)) on.played(alarmKeys(alarm))
  },

  onTrySetting(alarm: AlarmClock): void {
    const keys = alarmKeys(alarm)
    defaultOnTrySetAlarm(alarm, source)
    on.set(keys)
    lumaroo_alarm_setting.reportAll(1, { source, ...keys })
  },
})
