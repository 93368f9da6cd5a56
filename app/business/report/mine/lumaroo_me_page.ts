import { eventReport } from '../eventReport.ts'
import { loginTypeCode } from '../loginTypeCode.ts'

/**
 * The fan's own page: 1 opened, then (`num`) 4 the energy and 5 the coins; a login started with 2 QQ, 3 WeChat; tapped:
 * 6 energy, 7 coins, 8 welfare, 9 alarms, 10 fan group, 11 feedback, 12 settings, 13 the back arrow, 14 caller shows,
 * 15 orders.
 */
export const lumaroo_me_page = eventReport('lumaroo_me_page', { num: '', login: loginTypeCode })
