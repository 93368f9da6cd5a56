import { eventReport } from '../eventReport.ts'

/**
 * A reward with a code: 1 shown, 2 its picture saved, 3 the customer service asked, 4 closed, 5 left. `source` is 1 the
 * lottery, 2 the fan's own rewards, 3 a gift code.
 */
export const WelfareRealityExchange = eventReport('lumaroo_welfare_reality_exchange', {
  source: 1,
  welfare_id: '',
  welfare_title: '',
})
