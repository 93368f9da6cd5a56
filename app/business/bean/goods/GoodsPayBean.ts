import { integer, record } from '#platform'

/** Whether an order is paid; numbered as in `MyOrder`. */
export class GoodsPayBean extends record({ status: integer }) {}
