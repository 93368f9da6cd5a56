import { eventReport } from '../eventReport.ts'

/** The choice of games. 1 shown, 2 closed or a game chosen. `pkname` is the id of the period. */
export const StarRankGamePickReporter = eventReport('lumaroo_game_pick_popup', {
  pkname: '',
  starname: '',
  gamename: '',
})
