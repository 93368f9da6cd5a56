import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { lumaroo_alarm_click } from '#business/report/alarm_clock/lumaroo_alarm_click.ts'
import { AlarmClockPresenter } from './flow/AlarmClockPresenter.tsx'

/** Leads to the page where the alarm is set. */
export function defaultOnTrySetAlarm(alarm: AlarmClock, source = 100): void {
  lumaroo_alarm_click.reportAll(1, source, alarm)
  void AlarmClockPresenter.trySetAlarmClock(alarm)
}
