import { eventReport } from '../eventReport.ts'

/** The settings: 1 opened, 2 privacy policy, 3 terms of service, 4 logout tapped, 5 logged out, 6 left by the arrow. */
export const lumaroo_me_setting = eventReport('lumaroo_me_setting', {})
