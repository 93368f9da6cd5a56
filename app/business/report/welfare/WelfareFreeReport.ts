import { eventReport } from '../eventReport.ts'
import { lotteryLogin } from './lotteryLogin.ts'

/**
 * The gift of a free box: 1 shown, 2 accepted, 3 closed, 4 left. `source` is 1 at the first time ever, 2 on later days.
 */
export const WelfareFreeReport = eventReport('lumaroo_welfare_free', { source: 0, login: lotteryLogin })
