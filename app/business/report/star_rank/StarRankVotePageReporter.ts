import { eventReport } from '../eventReport.ts'

/** Points for energy. 1 opened, 2 an offer tapped, 3 exchanged, 4 rules. `score`: 6 an own amount, 7 all there is. */
export const StarRankVotePageReporter = eventReport('lumaroo_energy_score', {
  star_name: '',
  score: 0,
  energy: '',
})
