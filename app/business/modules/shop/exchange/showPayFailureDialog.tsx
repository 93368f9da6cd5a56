/*
 * Opens a dialog over a blurred ground that says the exchange failed. It takes nothing and hands
 * back no outcome, so a caller does not learn when it is closed.
 */
import { DialogContainerWithClose } from '#common/ui/dialog/card/DialogContainerWithClose.tsx'
import { blurred } from '#common/ui/dialog/grounds.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { rootNavigator } from '#platform'
import styles from './ExchangeDialog.module.css'

export function showPayFailureDialog(): void {
  rootNavigator.dialog(
    (_life, dialog) => (
      <DialogContainerWithClose dialog={dialog}>
        <div className={`${styles.card} ${styles.failure}`} role="alert">
          <Picture name="shop_failure_dialog_energy_ic" width={96} />
          啊！兑换失败啦！
        </div>
      </DialogContainerWithClose>
    ),
    blurred,
  )
}
