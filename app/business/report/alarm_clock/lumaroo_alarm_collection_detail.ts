import { eventReport } from '../eventReport.ts'

/** A star's album: 1 opened from the alarm page (`source` 1) or the list of albums (2), 2 a preview started, 3 set tapped. */
export const lumaroo_alarm_collection_detail = eventReport('lumaroo_alarm_collection_detail', {
  source: -1,
  collection_id: '',
  collection_title: '',
  alarm_id: '',
  alarm_title: '',
  coin_num: '0',
})
