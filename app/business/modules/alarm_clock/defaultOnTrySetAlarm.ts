import type { AlarmClock } from '#business/bean/alarm/AlarmClock.ts'
import { lumaroo_alarm_click } from '#business/report/alarm/lumaroo_alarm_click.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'

/** Leads to where alarms are set. */
export function defaultOnTrySetAlarm(alarm: AlarmClock, source = 100): void {
  lumaroo_alarm_click.reportAll(1, source, alarm)
  RouteToPage.toPage('/alarm_clock/main')
}
