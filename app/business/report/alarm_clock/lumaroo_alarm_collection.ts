import { eventReport } from '../eventReport.ts'

/** The list of all albums: 1 opened, 2 an album tapped, 3 back tapped. */
export const lumaroo_alarm_collection = eventReport('lumaroo_alarm_collection', {
  collection_id: '',
  title: '',
})
