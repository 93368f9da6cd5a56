import type { ReactNode } from 'react'
import { Message } from '../../text/Message.tsx'
import { UIFontConfig } from '../../text/UIFontConfig.ts'
import { ShowDialogWithClose } from './ShowDialogWithClose.tsx'
import styles from './ShowDialogWithCustomConfirm.module.css'

interface Options {
  text: string
  /** Fills the button, as `ButtonStyleDialogConfirm` does. */
  confirmStyle: ReactNode
}

/** Asks one question: true when the fan confirms, false however else the dialog leaves. */
export class ShowDialogWithCustomConfirm {
  static async show({ text, confirmStyle }: Options): Promise<boolean> {
    const dialog = ShowDialogWithClose.show<boolean>({
      childWidget: (opened) => (
        <div className={styles.card}>
          <p className={styles.text} style={UIFontConfig.commonDialogText}>
            <Message text={text} />
          </p>
          <button type="button" className={styles.confirm} onClick={() => opened.close(true)}>
            {confirmStyle}
          </button>
        </div>
      ),
    })
    return (await dialog.closed) === true
  }
}
