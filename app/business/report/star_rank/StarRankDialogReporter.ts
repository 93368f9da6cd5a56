import { eventReport } from '../eventReport.ts'

/** Its dialogs. 1 shown, 2 agreed. `pop_type`: 1 what it costs, 2 too little energy, 3 an own amount. */
export const StarRankDialogReporter = eventReport('lumaroo_energy_score_popup', {
  star_name: '',
  score: 0,
  energy: '',
  pop_type: 0,
})
