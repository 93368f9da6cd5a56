import { eventReport } from '../eventReport.ts'

/** The energy shop: 1 opened, then with the rate's id and type 2: 2 a rate tapped, 3 too few coins, 4 exchanged. */
export const lumaroo_store = eventReport(
  'lumaroo_store',
  { product_id: 9999, product_type: 0, source: 0 },
  { isForce: true },
)
