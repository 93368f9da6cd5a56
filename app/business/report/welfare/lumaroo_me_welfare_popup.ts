import { eventReport } from '../eventReport.ts'

/** The dialog for a gift code: 0 shown, 2 a code sent, 3 closed. It shares its table with the settings. */
export const lumaroo_me_welfare_popup = eventReport('lumaroo_me_setting', {})
