import { OrderAPi } from '#business/api/OrderAPi.ts'
import { pagedList } from '#business/model/pagedList.ts'

export class MyOrderListModel extends pagedList(OrderAPi.orderList, ({ myOrder }) => myOrder, {
  showsEmptyList: true,
}) {}
