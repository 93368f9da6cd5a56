/*
 * Draws one goods as a card that can be tapped, and a grey card of the same frame for when there
 * are none. Both use the same Cover and the same card, picture and price classes, so a change to
 * those styles shifts both alike. A tap reports the click, notes the source for the detail report
 * and then opens the detail page.
 */
import { memo } from 'react'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { PlaceHolderSquare } from '#common/ui/holder/PlaceHolderSquare.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { K } from '#resources/lang/K.ts'
import { GoodsRouteHelper } from '../mall/GoodsRouteHelper.ts'
import { CustomPageFont } from './CustomPageFont.ts'
import styles from './GoodsCard.module.css'
import type { MallGoodsModel } from './MallGoodsModel.ts'

/**
 * With memo a card redraws only when it gets another data object, so goods changed in place would
 * keep their old look.
 */
export const GoodsCard = memo(({ data }: { data: MallGoodsModel }) => {
  const { id, name, image, label, price, isSoldOut } = data
  const open = () => {
    ReportHolder.customPageReport.clickGoods({ productId: id, productTitle: name })
    // Set before the route opens, so that the source is in place by the time the detail page can
    // report.
    ReportHolder.goodsDetailReport.setSource(1)
    GoodsRouteHelper.toDetailPage(id)
  }
  return (
    <button type="button" className={styles.card} onClick={open}>
      <span className={styles.picture}>
        <Cover url={image} />
        {isSoldOut && (
          <span className={styles.soldOut} style={CustomPageFont.customPageGoodsCardSellFlag}>
            {K.goods_sell_out}
          </span>
        )}
        {label !== null && <ImageExt url={label} height={15} className={styles.label} />}
      </span>
      <span className={styles.name} style={CustomPageFont.customPageGoodsCardTitle}>
        {name}
      </span>
      <span className={styles.price} style={CustomPageFont.customPageGoodsCardPrice}>
        {price}
      </span>
    </button>
  )
})

/**
 * The url is null only for the empty card, since toGoods drops goods without an image.
 */
const Cover = ({ url }: { url: string | null }) => (
  <ImageExt url={url} radius="4px 4px 0 0" loadingDefaultSize={80} className={styles.cover} />
)

/** Stands there until there are goods. */
export function GoodsEmptyCard() {
  // A div and not a button, as there is nothing to open yet.
  return (
    <div className={styles.card}>
      <span className={styles.picture}>
        <Cover url={null} />
      </span>
      <span className={styles.bars}>
        <PlaceHolderSquare width="86%" height={12} />
        <PlaceHolderSquare width="55%" height={12} />
      </span>
      <span className={styles.price}>
        <PlaceHolderSquare width={48} height={12} />
      </span>
    </div>
  )
}
