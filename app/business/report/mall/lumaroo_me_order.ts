import { eventReport } from '../eventReport.ts'

/** My orders. 1 opened, 2 express number copied, 3 closed, with how many were there, how many paid, and their sum. */
export const lumaroo_me_order = eventReport('lumaroo_me_order', {
  order_num: '',
  order_num_done: '',
  order_price: '',
})
