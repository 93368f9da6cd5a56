import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { lumaroo_alarm_setting } from '#business/report/alarm_clock/lumaroo_alarm_setting.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { defaultOnPlayAlarmClock } from './defaultOnPlayAlarmClock.ts'
import { defaultOnTrySetAlarm } from './defaultOnTrySetAlarm.ts'

/** What taps on the alarms of the home tab (source 1) and of a star's page (5) do. */
export const alarmTaps = (source: 1 | 5) => ({
  onTryPlaying(alarm: AlarmClock): void {
    ReportHolder.homePage().playOrSetAlarm(true, alarm.id, alarm.mainTitle)
    defaultOnPlayAlarmClock(alarm, source)
  },

  onTrySetting(alarm: AlarmClock): void {
    const { id, mainTitle } = alarm
    ReportHolder.homePage().playOrSetAlarm(false, id, mainTitle)
    lumaroo_alarm_setting.reportAll(1, { source, alarm_id: id?.toString(), alarm_title: mainTitle })
    defaultOnTrySetAlarm(alarm, source)
  },
})
