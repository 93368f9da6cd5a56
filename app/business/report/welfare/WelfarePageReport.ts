import { eventReport } from '../eventReport.ts'
import { lotteryLogin } from './lotteryLogin.ts'

/**
 * The lottery page. 1 opened; start tapped: 2 with a free box, 3 without; 4 rules, 5 own toys, 6 energy; 7 an exchange
 * has ended; left: 8 by its back button, 9 by any other way.
 *
 * `welfare_result`: 1 toys missing, 2 too early, 3 sold out, 4 exchanged, 5 no account, 6 anything else.
 */
export const WelfarePageReport = eventReport('lumaroo_welfare_page', {
  welfare_result: '0',
  welfare_id: '0',
  welfare_title: '0',
  login: lotteryLogin,
})
