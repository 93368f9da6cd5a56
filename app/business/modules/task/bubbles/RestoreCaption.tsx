/*
 * Shows a line of text while the model's energy count is exactly 0, and nothing while energyInfo
 * is absent, since undefined is not 0. The text counts down to the next energy and asks for a
 * reload once no seconds are left.
 */
import { useNotifier } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { useSecondsUntil } from '#system/utils/useSecondsUntil.ts'
import type { HomePageModelCoin } from './HomePageModelCoin.ts'
import styles from './RestoreCaption.module.css'

/** Tells when there is energy again, while there is none. */
export function RestoreCaption({ model }: { model: HomePageModelCoin }) {
  const isEmpty = useNotifier(model, ({ energyInfo }) => energyInfo?.avaiNum === 0)
  const next = useNotifier(model, ({ energyInfo }) => energyInfo?.nextTimeAvai ?? 0)
  return isEmpty && <Countdown next={next} />
}

function Countdown({ next }: { next: number }) {
  // The model gives the time in seconds and the hook is handed milliseconds, hence the factor.
  const seconds = useSecondsUntil(next * 1000)
  return (
    <div className={styles.caption}>
      {seconds > 0 ? `${DateUtil.toTimeDescrip(seconds * 1000)}后生成澄悦能量` : '刷新页面获取能量'}
    </div>
  )
}
