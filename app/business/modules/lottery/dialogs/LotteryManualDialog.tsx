/*
 * Shows a fixed text in a card over the lottery's backdrop; the cross closes it through the handle
 * that the builder receives.
 */
import { CloseButton } from '#common/ui/dialog/CloseButton.tsx'
import { lotteryNight } from '#common/ui/dialog/grounds.ts'
import { type EntryHandle, rootNavigator } from '#platform'
import styles from './LotteryManualDialog.module.css'

/**
 * The numbers are plain text, so a price or limit changed elsewhere doesn't reach this dialog.
 */
const manualText = `1. 每人每天都可免费领取一次抽盲盒机会。

2. 消耗20澄悦能量可购买一次抽盲盒机会，每人每天最多可购买3次。

3. 抽到的萌徒可以用于兑换福利，活动开始时会显示当前福利的兑换条件，集齐福利兑换条件中要求的萌徒数量，就可以兑换福利了，福利兑换采取先到先得的原则。`

/** The rules of the blind boxes. */
export class LotteryManualDialog {
  static show(): EntryHandle {
    return rootNavigator.dialog(
      (_life, dialog) => (
        <div className={styles.frame}>
          <section className={styles.card}>
            <h2>活动规则</h2>
            <p>{manualText}</p>
          </section>
          <CloseButton onTap={() => dialog.close()} />
        </div>
      ),
      lotteryNight,
    )
  }
}
