/*
 * Presents the drawn toy inside the common prize dialog, with its description on a ribbon and its
 * series below the stage. It passes no onLeaving, so showPrize reports nothing here, and it turns
 * off the barrier tap, so a tap beside the toy doesn't close it.
 */
import type { LotteryDrawBean } from '#business/bean/lottery/LotteryDrawBean.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import type { EntryHandle } from '#platform'
import { Rays } from '../ui/Rays.tsx'
import styles from './prizes.module.css'
import { showPrize } from './showPrize.tsx'

/** The toy that was in the box. */
export class LotteryRewardDialog {
  static show({ toyCover, desc, name, toySeries }: LotteryDrawBean): EntryHandle {
    // Stands in both while the cover loads and when it fails, at the same width as the cover.
    const box = <Picture name="lottery_image_box_large" width={256} />
    const ribbon = { backgroundImage: `url(${pictureUrl('lottery_image_box_open_bg')})` }
    return showPrize(
      <>
        <div className={styles.stage} style={{ height: 345 }}>
          <Rays height={345} />
          <ImageExt
            url={toyCover}
            width={256}
            height={256}
            placeHolder={box}
            errorWidget={box}
            className={styles.thing}
          />
          <p className={styles.ribbon} style={ribbon}>
            {desc}
          </p>
          <h2 className={styles.name}>{name}</h2>
        </div>
        <p className={styles.series}>{toySeries}</p>
      </>,
      { barrierDismissible: false },
    )
  }
}
