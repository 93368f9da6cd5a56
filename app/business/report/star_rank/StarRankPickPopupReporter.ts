import { eventReport } from '../eventReport.ts'

/** Support cards. 1 shown, 2 agreed. `pop_type`: 1 question, 2 no card, 3 given today, 4 thanks. */
export const StarRankPickPopupReporter = eventReport('lumaroo_card_popup', { pop_type: 0, starname: '' })
