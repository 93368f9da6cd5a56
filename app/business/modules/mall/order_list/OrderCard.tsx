/*
 * Draws one order of the list, with its state, first goods, total and, once shipped, its parcel.
 * The button that opens the order and the copy button are siblings, so a tap on copying doesn't
 * bubble into opening. Amounts that are missing count as 0.
 */
import type { Items } from '#business/bean/mall/Items.ts'
import type { MyOrder } from '#business/bean/mall/MyOrder.ts'
import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'
import { lumaroo_me_order } from '#business/report/mall/lumaroo_me_order.ts'
import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { CopyButton } from '../ui/CopyButton.tsx'
import { orderStateOf } from '../ui/orderStates.ts'
import styles from './OrderCard.module.css'

/** An order with the first of its goods. A tap opens the whole order. */
export function OrderCard({ order }: { order: MyOrder }) {
  const { orderNo, status, totalFee, expressFee, expressCompany, expressNo, items } = order
  // Text and colour come from the shared table alone, so a paid order reads 已支付 here, while the
  // order info page says 待发货.
  const state = orderStateOf(status)
  const goods = items?.[0] ?? null
  // Passes the whole order and not its number, because the order info page loads nothing and
  // throws unless it gets a MyOrder.
  const open = () => RouteToPage.toPage('/goods_page/my_order_info', { params: { order } })
  return (
    <article className={styles.card}>
      <button type="button" className={styles.whole} aria-label={`订单 ${orderNo}`} onClick={open} />
      <p className={styles.row}>
        订单号：{orderNo}
        <b style={{ color: state.colour }}>{state.text}</b>
      </p>
      <div className={styles.goods}>{goods && <Goods {...goods} />}</div>
      <p className={styles.row}>
        合计:
        <span className={styles.total}>{GoodsUtil.formatPriceWithFlag(totalFee ?? 0)}</span>
        <span className={styles.fee}>（含运费{expressFee ?? 0}元）</span>
      </p>
      {status === OrderStatus.shipped && (
        <p className={styles.row}>
          {expressCompany}:<span className={styles.expressNo}>{expressNo}</span>
          <CopyButton
            text={expressNo ?? ''}
            toast="快递单号已复制到剪切板"
            onCopied={() => lumaroo_me_order.reportAll(2)}
          />
        </p>
      )}
    </article>
  )
}

/**
 * The quantity is left out when it is null or 0, while a missing price is shown as 0. An order
 * item with price 5 and quantity 1 reads "¥ 5.00x1"; with quantity 0 it reads "¥ 5.00".
 */
function Goods({ image, name, type, price, quantity }: Items) {
  return (
    <>
      <ImageExt url={image} width={80} height={80} radius="var(--radius-thumb)" loadingDefaultSize={60} />
      <div className={styles.description}>
        <h2>{name}</h2>
        <small>类型:{type}</small>
        <p>
          {GoodsUtil.formatPriceWithFlag(price ?? 0)}
          {quantity !== null && quantity > 0 && <small>x{quantity}</small>}
        </p>
      </div>
    </>
  )
}
