import { eventReport } from '../eventReport.ts'

/**
 * The way of a blind box: 1 tapped, 2 its outcome.
 *
 * `result`: 1 too little energy, 2 no account, 3 a toy, 4 no network, 5 enough for today, 6 anything else.
 */
export const WelfareProcessReport = eventReport('lumaroo_welfare_process', {
  result: 0,
  doll_id: '0',
  doll_name: '0',
  doll_series: '0',
})
