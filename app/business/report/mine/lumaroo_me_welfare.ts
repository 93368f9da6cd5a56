import { eventReport } from '../eventReport.ts'

/** The fan's own welfare: 1 opened, 2 on to the blind boxes, 3 one tapped, 4 left by the arrow, 5 a gift code wanted. */
export const lumaroo_me_welfare = eventReport('lumaroo_me_welfare', { welfare_id: '', title: '' })
