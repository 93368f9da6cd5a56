/*
 * Draws loaded goods with their pictures, price and buy button, and takes the fan on to choosing
 * an option. It listens to the shared GoodsModel but also gets the page's own copy, since the
 * model may hold other goods by now. A pull reloads through the callback of the page, and the
 * model's notice then brings the new goods in here.
 */
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { PlaceHolderImage } from '#common/ui/holder/PlaceHolderImage.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { NetImageLoaderWithSize } from '#common/ui/image/NetImageLoaderWithSize.tsx'
import { PageTitleWithButton } from '#common/ui/page/PageTitle.tsx'
import { DragRefreshWidget } from '#common/ui/refresh/DragRefreshWidget.tsx'
import { LoadRet } from '#common/ui/refresh/LoadRet.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { GoodsRouteHelper } from '../GoodsRouteHelper.ts'
import type { GoodsDetailModelFixed } from '../goods/GoodsDetailModelFixed.ts'
import { GoodsModel } from '../goods/GoodsModel.ts'
import { GoodsFonts } from '../ui/GoodsFonts.ts'
import styles from './GoodsDetail.module.css'
import { GoodsSwipe } from './GoodsSwipe.tsx'

interface Props {
  /**
   * The copy the page keeps for itself; its id decides whether the model's goods belong here.
   */
  loaded: GoodsDetailModelFixed
  /**
   * Resolves to whether the reload succeeded, which the refresh widget is told.
   */
  onRefresh: () => Promise<boolean>
}

export function GoodsDetail({ loaded, onRefresh }: Props) {
  const { goodsDetail } = useNotifier(useProvided(GoodsModel))
  // The way to the order may have loaded these goods anew, and another detail page others.
  const isCurrent = goodsDetail?.id === loaded.id
  // With the same id the model's goods win, as they may be newer. If this page has id 1 and the
  // model id 10, the page goes on showing 1, but its button is disabled, because buying continues
  // with what the model holds.
  const goods = isCurrent ? goodsDetail : loaded
  return (
    <PageTitleWithButton
      title={goods.name}
      button={
        <MainButton width={295} height={44} disabled={goods.isSellOut || !isCurrent} onClick={buy}>
          {K.goods_detail_buy}
        </MainButton>
      }
    >
      <DragRefreshWidget
        refreshCallback={async () => new LoadRet({ success: await onRefresh() })}
        isComplete
        isFooterUseBackground
        slivers={
          <>
            <GoodsSwipe count={goods.swipes.length}>
              {(index) => <ImageExt url={goods.swipes[index]} height="100%" loadingDefaultSize={150} />}
            </GoodsSwipe>
            <Description {...goods} price={goods.priceStrWithFlag} />
            {goods.detailImages.map((url, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
              <DetailImage key={`${index} ${url}`} url={url} />
            ))}
          </>
        }
      />
    </PageTitleWithButton>
  )
}

/** After a login the fan taps again. */
function buy(): void {
  // Reported before the login is checked, so a tap that ends at the login counts too: 1 with an
  // account, 2 without.
  ReportHolder.goodsDetailReport.clickBuy(LoginHelper.isAccountLogin ? 1 : 2)
  const hasAccount = LoginHelper.requireAccount({
    title: K.goods_detail_login_title,
    // Only a failed login says something here; a successful one leaves the fan on this page.
    callback: (success) => success || KToast.show(K.goods_detail_login_error_tips),
  })
  if (hasAccount) GoodsRouteHelper.toSelectPage()
}

/**
 * The price comes separately because spreading goods copies their own fields only, and
 * `priceStrWithFlag` is a getter on the class.
 */
type DescriptionProps = Pick<GoodsDetailModelFixed, 'isSellOut' | 'name' | 'detailTips'> & { price: string }

function Description({ price, isSellOut, name, detailTips }: DescriptionProps) {
  return (
    <div className={styles.description}>
      <p className={styles.price} style={GoodsFonts.goodsDetailPrice}>
        {price}
        {isSellOut && (
          <span className={styles.soldOut} style={GoodsFonts.goodsDetailSellOut}>
            {K.goods_sell_out}
          </span>
        )}
      </p>
      <h2 style={GoodsFonts.goodsDetailName}>{name}</h2>
      <p style={GoodsFonts.goodsDetailTips}>{detailTips}</p>
      <h3 style={GoodsFonts.goodsDetailDetailTitle}>{K.goods_detail}</h3>
    </div>
  )
}

/**
 * The empty `alt` marks the picture as decoration for screen readers. Without `draggable={false}`
 * a mouse drag would start the browser's own image drag instead of moving the page.
 */
function DetailImage({ url }: { url: string }) {
  return (
    <NetImageLoaderWithSize
      url={url}
      loadingWidget={<PlaceHolderImage aspectRatio={1.25} imageSize={150} />}
      builder={(url) => <img src={url} alt="" className={styles.image} draggable={false} />}
    />
  )
}
