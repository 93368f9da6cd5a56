/*
 * Draws the outline of the detail page with loading frames and bars in place of pictures and
 * texts. It takes no props and keeps no state, so it can be shown before there is an answer. The
 * swiper is the one the loaded page uses, and the last placeholder has the same ratio and image
 * size as a detail picture still loading.
 */
import { LoadingHolder } from '#common/ui/holder/LoadingHolder.tsx'
import { PlaceHolderImage } from '#common/ui/holder/PlaceHolderImage.tsx'
import { PlaceHolderSquare } from '#common/ui/holder/PlaceHolderSquare.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { K } from '#resources/lang/K.ts'
import styles from './GoodsDetailEmptyPage.module.css'
import { GoodsSwipe } from './GoodsSwipe.tsx'

/** Stands there until the goods have come. */
export function GoodsDetailEmptyPage() {
  return (
    <PageTitle title={K.goods_detail_empty_title}>
      <GoodsSwipe count={3}>{() => LoadingHolder.makeDefault({ width: 150, height: 150 })}</GoodsSwipe>
      <div className={styles.description}>
        <PlaceHolderSquare width={150} height={22} />
        <PlaceHolderSquare width="80%" height={18} />
        <PlaceHolderSquare width="55%" height={18} />
        <PlaceHolderSquare width="40%" height={11} />
        <div className={styles.line} />
        <PlaceHolderSquare width={48} height={16} />
      </div>
      <PlaceHolderImage aspectRatio={1.25} imageSize={150} />
    </PageTitle>
  )
}
