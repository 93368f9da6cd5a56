import { integer } from '#platform'
import { namedReport } from '../namedReport.ts'

/** The energy shop: 1 opened, then with the rate's id and type 2: 2 a rate tapped, 3 too few coins, 4 exchanged. */
export const lumaroo_store = namedReport(
  'lumaroo_store',
  { action: integer, product_id: 9999, product_type: 0, source: integer },
  { isForce: true },
)
