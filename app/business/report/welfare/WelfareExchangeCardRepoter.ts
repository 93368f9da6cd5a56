import { eventReport } from '../eventReport.ts'

/**
 * The support cards: 1 opened, 2 one more, 3 one less, 4 exchanged, 5 left by the arrow. `result` is 1 for cards, 2 for
 * too few toys.
 */
export const WelfareExchangeCardRepoter = eventReport('lumaroo_welfare_pick_exchange', {
  result: 0,
  doll_id: '',
  doll_name: '',
  doll_type: '',
  cost_num: '',
})
