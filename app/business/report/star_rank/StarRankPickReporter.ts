import { eventReport } from '../eventReport.ts'

/** Ways to give a star points: 1 game, 2 energy, 3 card. `pkname` is the id of the period. */
export const StarRankPickReporter = eventReport('lumaroo_pk_pick', { pkname: '', starname: '' })
