import { eventReport } from '../eventReport.ts'
import { loginTypeCode } from '../loginTypeCode.ts'

/**
 * The alarm page: 1 opened from home (`source` 1) or from my alarms while there are none (3), 2 a star's album tapped,
 * 3 a preview started, 4 set tapped, 8 my alarms tapped, 9 all albums tapped, 10 back tapped.
 */
export const lumaroo_alarm_list = eventReport('lumaroo_alarm_list', {
  source: -1,
  login: loginTypeCode,
  collection_id: '',
  collection_title: '',
  alarm_id: '',
  alarm_title: '',
})
