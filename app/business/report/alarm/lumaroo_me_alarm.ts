import { integer } from '#platform'
import { loginTypeCode } from '../loginTypeCode.ts'
import { namedReport } from '../namedReport.ts'

/**
 * My alarms: 1 opened from the alarm page (`source` 1) or the mine page (2); an alarm that is set 2 tapped, 3 switched
 * on, 4 switched off; an owned one 5 played, 6 set; how many (`num`) are 7 on, 8 off, 9 owned; 10 back tapped.
 */
export const lumaroo_me_alarm = namedReport(
  'lumaroo_me_alarm',
  { action: integer, num: '', alarm_id: '', title: '', login: integer, source: -1 },
  { always: () => ({ login: loginTypeCode() }) },
)
