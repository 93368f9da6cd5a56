import { eventReport } from '../eventReport.ts'

/**
 * 1 set tapped in a list, whose `source` is that of "lumaroo_alarm_click"; then on the settings page, where `source2` is
 * 1 for a new alarm and 2 for one that is changed: 2 opened, 3 save tapped, 4 back tapped, 5 saved, 6 not saved,
 * 7 delete confirmed.
 */
export const lumaroo_alarm_setting = eventReport('lumaroo_alarm_setting', {
  source: -1,
  source2: -1,
  alarm_id: '',
  alarm_title: '',
})
