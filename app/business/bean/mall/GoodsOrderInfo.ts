import { integer, listOf, record } from '#platform'
import { MyOrder } from './MyOrder.ts'

/** One page of the fan's orders. */
export class GoodsOrderInfo extends record(
  { myOrder: listOf(MyOrder, 'refuse'), page: integer, size: integer },
  { omitEmpty: true },
) {}
