import { eventReport } from '../eventReport.ts'
import { loginTypeCode } from '../loginTypeCode.ts'

/**
 * My alarms: 1 opened from the alarm page (`source` 1) or the mine page (2); an alarm that is set 2 tapped, 3 switched
 * on, 4 switched off; an owned one 5 played, 6 set; how many (`num`) are 7 on, 8 off, 9 owned; 10 back tapped.
 */
export const lumaroo_me_alarm = eventReport('lumaroo_me_alarm', {
  num: '',
  alarm_id: '',
  title: '',
  login: loginTypeCode,
  source: -1,
})
