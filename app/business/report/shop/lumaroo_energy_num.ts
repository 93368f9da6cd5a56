import { integer, text } from '#platform'
import { reportTable } from '#tellus'

const Tracer = reportTable('lumaroo_energy_num', { action: integer, num: text, product_id: integer })

/**
 * The exchange dialog: 1 shown, 2 closed by its cross, 3 confirmed, 4 minus or plus, 5 the count field. 6 exchanged,
 * with the coins paid.
 */
export const lumaroo_energy_num = {
  reportAll(action: number, num: number, rateId: number | null): void {
    new Tracer({ action, num: String(num), product_id: rateId }).report({ isForce: true })
  },
}
