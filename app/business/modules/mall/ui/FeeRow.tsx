import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import styles from './FeeRow.module.css'
import { GoodsFonts } from './GoodsFonts.ts'

/** What is to be paid for something; in violet unless it is free. */
export function FeeRow({ label, amount }: { label: string; amount: number }) {
  const { goodsOrderDeliverPrice, goodsOrderDeliveryPriceLabel } = GoodsFonts
  return (
    <p className={styles.row} style={goodsOrderDeliveryPriceLabel}>
      {label}
      <span style={amount > 0 ? goodsOrderDeliverPrice : goodsOrderDeliveryPriceLabel}>
        {GoodsUtil.formatPriceWithFlag(amount)}
      </span>
    </p>
  )
}
