import { GoodsUtil } from '#business/utils/GoodsUtil.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { K } from '#resources/lang/K.ts'
import { GoodsFonts } from './GoodsFonts.ts'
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
    <div className={styles.goods}>
      <ImageExt url={image} width={100} height={100} radius="var(--radius-thumb)" loadingDefaultSize={70} />
      <div className={styles.description}>
        <h2 style={GoodsFonts.goodsOrderName}>{name}</h2>
        <p style={GoodsFonts.goodsOrderTips}>
          {K.goods_order_type} {type}
        </p>
        <p className={styles.price} style={GoodsFonts.goodsOrderSumPrice}>
          {GoodsUtil.formatPriceWithFlag(price ?? 0)}
          <span style={GoodsFonts.goodsOrderTips}>x{quantity ?? 0}</span>
        </p>
      </div>
    </div>
  )
}
