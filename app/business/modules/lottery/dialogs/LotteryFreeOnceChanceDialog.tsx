/*
 * Announces a free box in one of two looks and reports it. The look decides both the picture and
 * the reported source; action 1 goes out before the prize is shown, and the later actions come
 * back through the onLeaving of showPrize.
 */
import { WelfareFreeReport } from '#business/report/welfare/WelfareFreeReport.ts'
import { Picture } from '#common/ui/Picture.tsx'
import type { EntryHandle } from '#platform'
import { Rays } from '../ui/Rays.tsx'
import styles from './prizes.module.css'
import { showPrize } from './showPrize.tsx'

/** The gift of a free box: a picture of its own at the first time ever, the box on every later day. */
export class LotteryFreeOnceChanceDialog {
  static show(look: 'first' | 'daily'): EntryHandle {
    // The row on opening and the row on leaving both pass through here, so they carry the same
    // source: 1 for first, 2 for daily.
    const report = (action: number) =>
      WelfareFreeReport.reportEx(action, { source: look === 'first' ? 1 : 2 })
    report(1)
    return showPrize(look === 'first' ? <FirstGift /> : <DailyGift />, { onLeaving: report })
  }
}

function FirstGift() {
  return (
    <div className={styles.stage} style={{ height: 420 }}>
      <Picture name="lottery_chance_image" width={300} className={styles.gift} />
      <h2 className={`${styles.title} ${styles.outlined}`}>送你一次免费抽取的机会</h2>
    </div>
  )
}

function DailyGift() {
  return (
    <div className={styles.stage} style={{ height: 350 }}>
      <Rays height={350} />
      <Picture name="lottery_image_box_large" width={256} className={styles.gift} />
      <h2 className={styles.title}>送你一次免费抽盲盒机会</h2>
    </div>
  )
}
