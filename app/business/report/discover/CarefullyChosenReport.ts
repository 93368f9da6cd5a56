import { eventReport } from '../eventReport.ts'

/**
 * Usage rows of the featured terms: 1 opened, 2 video tapped, 3 a term scrolled sideways, 4 scrolled up or down,
 * 5 back tapped, 6 loads more.
 */
export const CarefullyChosenReport = eventReport('lumaroo_discover_selected', {
  /** Where the page was opened from: 1 home, 2 the discover tab. */
  source: 0,
  video_id: '',
  term_id: '',
  term_name: '',
})
