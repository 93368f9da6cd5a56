/*
 * Shows one order in full: state, address, first goods, fees and numbers. The order arrives as a
 * page parameter and nothing is loaded here, so what the fan sees is as old as the object handed
 * over. Missing amounts are drawn as 0, missing texts as a placeholder.
 */
import { MyOrder } from '#business/bean/mall/MyOrder.ts'
import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import type { OpenPage } from '#platform'
import { K } from '#resources/lang/K.ts'
import { AddressLines } from '../ui/AddressLines.tsx'
import { CopyButton } from '../ui/CopyButton.tsx'
import { FeeRow } from '../ui/FeeRow.tsx'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import { OrderGoods } from '../ui/OrderGoods.tsx'
import { orderStateOf } from '../ui/orderStates.ts'
import { regionText } from '../ui/regionText.ts'
import styles from './GoodsMyOrderInfo.module.css'

export const open: OpenPage = ({ order }) => {
  // A plain object with the same fields is refused too; callers must pass the MyOrder instance
  // itself.
  if (!(order instanceof MyOrder)) throw new Error('No order to show')
  return <GoodsMyOrderInfo order={order} />
}

function GoodsMyOrderInfo({ order }: { order: MyOrder }) {
  // Further items of an order aren't shown, and null or empty items leave the goods out.
  const goods = order.items?.[0]
  return (
    <PageTitle title="订单详情">
      <State status={order.status} />
      <section className={styles.address}>
        <AddressLines
          place={`${regionText(order)}${order.address ?? ''}`}
          name={order.name}
          phone={order.mobile}
        />
      </section>
      <section className={styles.goods}>
        {goods && <OrderGoods {...goods} />}
        <FeeRow label={K.goods_order_delivery} amount={order.expressFee ?? 0} />
        <FeeRow label={K.goods_order_sum} amount={order.totalFee ?? 0} />
      </section>
      <section className={styles.numbers} style={GoodsFonts.goodsMyOrderOrderText}>
        <h2 style={GoodsFonts.goodsMyOrderOrderTitle}>订单信息</h2>
        <Line label="订单编号:" value={order.orderNo} canCopy />
        <Line label="支付时间:" value={order.paidAt} />
        <Line label="发货时间:" value={order.deliveryAt} />
        <Line label="快递:" value={order.expressCompany} />
        <Line label="快递单号:" value={order.expressNo} canCopy />
      </section>
    </PageTitle>
  )
}

/** What is paid waits for its parcel. */
function State({ status }: { status: number | null }) {
  // The shared table calls this state 已支付, as the order list shows it. Here the text alone is
  // replaced; the colour still comes from the table.
  const { text, colour } = orderStateOf(status)
  return (
    <p className={styles.state} style={{ ...GoodsFonts.goodsMyOrderInfoState, color: colour }}>
      {status === OrderStatus.paid ? '待发货' : text}
      <Picture name="img_bg_top" width={366} height={40} />
    </p>
  )
}

/**
 * An empty value counts as missing: it shows the placeholder and gets no copy button even with
 * canCopy, so the dashes can't land in the clipboard.
 */
function Line({ label, value, canCopy }: { label: string; value: string | null; canCopy?: boolean }) {
  return (
    <p className={styles.line}>
      {label}
      <span>{value || '- -'}</span>
      {canCopy && value && <CopyButton text={value} />}
    </p>
  )
}
