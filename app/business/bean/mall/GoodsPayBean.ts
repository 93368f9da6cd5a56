import { integer, record } from '#platform'

/** Whether an order is paid: an `OrderStatus`. */
export class GoodsPayBean extends record({ status: integer }) {}
