import { integer } from '#platform'
import { namedReport } from '../namedReport.ts'

/** The list of all albums: 1 opened, 2 an album tapped, 3 back tapped. */
export const lumaroo_alarm_collection = namedReport('lumaroo_alarm_collection', {
  action: integer,
  collection_id: '',
  title: '',
})
