/*
 * Draws the page where toys are traded for support cards. `open` creates the model and starts it,
 * and the components read from it and call its methods, keeping no state of their own. The page
 * follows the model for choice and count, while the carousel's part also follows the lists for
 * loading and failure. A turn of the carousel or a tap on a tab goes to `choose`, which notifies,
 * and the page is drawn anew with the matching cost and count.
 */
import { coverOf } from '#business/bean/lottery/Toys.ts'
import type { welfareItem } from '#business/bean/welfare/welfareItem.ts'
import { WelfareExchangeCardRepoter } from '#business/report/welfare/WelfareExchangeCardRepoter.ts'
import { MainButton } from '#common/ui/button/MainButton.tsx'
import { SimpleImageButton } from '#common/ui/button/SimpleImageButton.tsx'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { Spinner } from '#common/ui/Spinner.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { ExchangeCardModel } from './ExchangeCardModel.ts'
import { ToyCarousel } from './ToyCarousel.tsx'
import styles from './WalfareExchangeCardPage.module.css'

export const open: OpenPage<{ item: welfareItem }> = ({ item }, life) => {
  // Owned by the life of the page, which ties the model and the lists inside it to that life.
  const model = life.own(new ExchangeCardModel(item))
  model.start()
  return <WalfareExchangeCardPage model={model} />
}

/** Toys become support cards, which a fan gives to a star in the ranking. */
function WalfareExchangeCardPage({ model }: { model: ExchangeCardModel }) {
  const { toy, count, max } = useNotifier(model)
  // The button stays enabled when `max` is 0, so that a tap can tell the fan that toys are
  // lacking. It is disabled without a toy, or when the fan has gone down to 0 cards though some
  // could be had.
  return (
    <PageTitle title="爱心兑换" onBack={() => WelfareExchangeCardRepoter.reportEx(5)}>
      <div className={styles.content}>
        <Kiosk model={model} />
        <section className={styles.trade}>
          <Waves />
          {toy && <Cost model={model} />}
          <p className={styles.count}>
            兑换份数：
            <SimpleImageButton label="减少" image="icon_minus" size={20} onPressed={() => model.change(-1)} />
            <b>
              <i>{count}</i>/{max}
            </b>
            <SimpleImageButton label="增加" image="icon_add2" size={20} onPressed={() => model.change(1)} />
          </p>
          <MainButton
            width="min(295px, 100% - 24px)"
            height={44}
            disabled={toy === null || (max > 0 && count === 0)}
            onClick={() => void model.exchange()}
          >
            兑换
          </MainButton>
        </section>
      </div>
    </PageTitle>
  )
}

/**
 * The index is the place of the series in the loaded lists, the order here that of the tabs: the
 * second list comes first.
 */
const series = [
  { index: 1, name: '跳跃版' },
  { index: 0, name: '经典版' },
]

/** The stall in which the fan looks for a toy. */
function Kiosk({ model }: { model: ExchangeCardModel }) {
  return (
    <div className={styles.kiosk}>
      <div className={styles.stall} style={{ backgroundImage: `url(${pictureUrl('img_gamebox')})` }}>
        <div className={styles.frame} style={{ backgroundImage: `url(${pictureUrl('img_waikuang')})` }}>
          <div className={styles.toys}>
            <Toys model={model} />
          </div>
          {model.toy && <span className={styles.owned}>{model.toy.count}</span>}
          <div className={styles.tabs} role="tablist">
            {series.map(({ index, name }) => (
              <button
                key={index}
                type="button"
                role="tab"
                aria-selected={model.series === index}
                onClick={() => model.choose(index, model.place)}
              >
                {name}
              </button>
            ))}
          </div>
        </div>
      </div>
    </div>
  )
}

/**
 * Follows the lists themselves, as the model's own notifications say nothing of a load that has
 * just begun.
 */
function Toys({ model }: { model: ExchangeCardModel }) {
  const { hasFailed, isLoading, data } = useNotifier(model.lists)
  // While a retry is running the failure still stands, so the spinner is shown instead of the
  // retry button.
  if (hasFailed && !isLoading) return <ErrorRetryWidget retryCallback={model.lists.load} />
  if (hasFailed || data === null) return <Spinner />
  // The carousel reads its start only when it is mounted, hence the series as its key: another
  // series mounts a new one at the model's place. `choose` has already limited that place, so
  // going from place 6 to a series of one toy starts at 0.
  const { toys, place } = model
  return (
    <ToyCarousel
      key={model.series}
      toys={toys}
      start={place}
      onSelect={(place) => model.choose(model.series, place)}
    />
  )
}

/**
 * Shows the price of a single card, whatever count is chosen. The caller draws it only when there
 * is a toy.
 */
function Cost({ model }: { model: ExchangeCardModel }) {
  return (
    <div className={styles.cost}>
      <div>
        <ImageExt url={model.toy && coverOf(model.toy)} width={108} height={108} className={styles.paid} />
        <b>x{model.cost}</b>
      </div>
      <Picture name="img_arrow" width={53} height={33} />
      <div className={styles.warm}>
        <Picture name="img_card" width={86} height={99} alt="挺卡" />
        <b>x1</b>
      </div>
    </div>
  )
}

/**
 * Each wave is six arcs long. The first spans 6 × 65 = 390, just the width of the view box; the
 * second runs from -30 to 420 and so overlaps both edges. The drawing is stretched to its box
 * without keeping its proportions.
 */
function Waves() {
  return (
    <svg className={styles.waves} viewBox="0 0 390 92" preserveAspectRatio="none" aria-hidden="true">
      <path d="M0 30q32.5-22 65 0t65 0t65 0t65 0t65 0t65 0V92H0z" fill="#f8f4fe" />
      <path d="M-30 56q37.5-20 75 0t75 0t75 0t75 0t75 0t75 0V92H-30z" fill="#f1eafc" />
    </svg>
  )
}
