import { eventReport } from '../eventReport.ts'

/** 1 a star's page opened. */
export const StarInfoReporter = eventReport('lumaroo_star_collection', { star_id: 0 })
