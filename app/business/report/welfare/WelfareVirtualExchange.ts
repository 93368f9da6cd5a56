import { eventReport } from '../eventReport.ts'

/** Energy that a reward brought: 1 shown, 2 accepted, 3 closed, 4 left. */
export const WelfareVirtualExchange = eventReport('lumaroo_welfare_virtual_exchange', {
  welfare_id: '',
  welfare_title: '',
})
