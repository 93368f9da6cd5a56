import { eventReport } from '../eventReport.ts'

/** A period. 1 rules, 2 vote for a star, 4 welfare, 5 past periods, 6 own points, 7 back to the stars. */
export const StarRankDetailReporter = eventReport('lumaroo_pk_detail', {
  pkname: '',
  classify: 0,
  starname: '',
})
