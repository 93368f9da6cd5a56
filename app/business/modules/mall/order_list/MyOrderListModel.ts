/*
 * Pages through the orders, taking myOrder from each answer.
 */
import { OrderAPi } from '#business/api/OrderAPi.ts'
import { pagedList } from '#business/base/pagedList.ts'

export class MyOrderListModel extends pagedList(OrderAPi.orderList, ({ myOrder }) => myOrder) {}
