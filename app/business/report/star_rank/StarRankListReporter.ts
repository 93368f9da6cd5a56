import { eventReport } from '../eventReport.ts'

/** A period is opened from the list; the action is its stage. */
export const StarRankListReporter = eventReport('lumaroo_pk_list', { pkname: '' })
