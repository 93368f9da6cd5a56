import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { K } from '#resources/lang/K.ts'
import { GoodsFonts } from './GoodsFonts.ts'
import { GoodsSummary } from './GoodsSummary.tsx'
import styles from './OrderGoods.module.css'

interface Props {
  image: string | null
  name: string | null
  /** The option that is bought. */
  type: string | null
  price: number | null
  quantity: number | null
}

/** Ordered goods with their price. */
export function OrderGoods({ image, name, type, price, quantity }: Props) {
  return (
    <GoodsSummary image={image} name={name} nameStyle={GoodsFonts.goodsOrderName}>
      <p style={GoodsFonts.goodsOrderTips}>
        {K.goods_order_type} {type}
      </p>
      <p className={styles.price} style={GoodsFonts.goodsOrderSumPrice}>
        {GoodsUtil.formatPriceWithFlag(price ?? 0)}
        <span style={GoodsFonts.goodsOrderTips}>x{quantity ?? 0}</span>
      </p>
    </GoodsSummary>
  )
}
