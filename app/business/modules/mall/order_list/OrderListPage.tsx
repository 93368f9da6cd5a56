/*
 * Lists the fan's orders page by page and reports the visit. Opening reports action 1 and starts
 * the first load; closing reports how many orders were loaded, how many were paid or shipped, and
 * their sum. That last report is sent only if the server answered, so a failed visit isn't
 * mistaken for a fan without orders.
 */
import { OrderAPi } from '#business/api/mall/OrderAPi.ts'
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { MyOrder } from '#business/bean/mall/MyOrder.ts'
import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'
import { lumaroo_me_order } from '#business/report/mall/lumaroo_me_order.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import type { OpenPage } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { OrderCard } from './OrderCard.tsx'
import styles from './OrderListPage.module.css'

const MyOrderListModel = pagedList(OrderAPi.orderList, ({ myOrder }) => myOrder)

export const open: OpenPage = (_params, life) => {
  // An empty list looks the same before loading and after an answer without orders; this flag
  // tells them apart.
  let hasLoaded = false
  const onDataLoaded = () => {
    hasLoaded = true
  }
  const orders = life.own(new ListState(MyOrderListModel, { onDataLoaded }))
  lumaroo_me_order.reportAll(1)
  // The items are read when the page ends, so orders from later pages count as well.
  life.onEnd(() => hasLoaded && reportClosed(orders.items))
  // Not awaited: the page is returned at once and the list fills in afterwards.
  void orders.refresh()

  return (
    <BasePageWithTitleBarContainer title="我的订单" withoutSheet>
      <ItemList
        list={orders}
        item={orderCard}
        height={200}
        gap={10}
        sides={10}
        above={<div className={styles.top} />}
        empty={<BasePageEmptyWidget emptyText="没有订单" isAlone />}
        pull={new QuillfernHeader(false, { isUseColorLoading: false })}
      />
    </BasePageWithTitleBarContainer>
  )
}

const orderCard = (order: MyOrder) => <OrderCard order={order} />

function reportClosed(orders: readonly MyOrder[]): void {
  // Unpaid, cancelled, refunded and returned orders are in order_num but not in the other two
  // figures.
  const paid = orders.filter(({ status }) => status === OrderStatus.paid || status === OrderStatus.shipped)
  // A missing total adds 0, where adding null's absent counterpart undefined would turn the sum
  // into NaN.
  const sum = paid.reduce((sum, { totalFee }) => sum + (totalFee ?? 0), 0)
  lumaroo_me_order.reportAll(3, {
    order_num: String(orders.length),
    order_num_done: String(paid.length),
    order_price: NumUtil.decimalText(sum),
  })
}
