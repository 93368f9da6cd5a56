/*
 * Puts up a card that tells the fan nothing was left, and hands the entry's handle back to the
 * caller.
 */
import { Picture } from '#common/ui/Picture.tsx'
import { type EntryHandle, rootNavigator } from '#platform'
import styles from './WelfareExchangeFailedDialog.module.css'

/** Somebody else was quicker. */
export class WelfareExchangeFailedDialog {
  static show(): EntryHandle {
    // A tap beside the card leaves it open, so the button is the way out that the card offers.
    return rootNavigator.dialog(
      (_life, dialog) => (
        <div className={styles.card}>
          <Picture name="welfare_image_box_pop_bg" width={300} height={320} />
          <p>
            手速太慢抢完了
            <br />
            换个姿势下次再来吧
          </p>
          <button type="button" aria-label="关闭" onClick={() => dialog.close()} />
        </div>
      ),
      { barrierColor: '#0006', barrierDismissible: false },
    )
  }
}
