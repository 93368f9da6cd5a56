/*
 * Lays a close button under whatever card it is given and ties that button to the dialog's handle.
 */
import type { ReactNode } from 'react'
import type { EntryHandle } from '#platform'
import { CircularImageButtonBigClick } from '../button/CircularImageButtonBigClick.tsx'
import styles from './DialogContainerWithClose.module.css'

interface Props {
  dialog: EntryHandle
  isShowCloseBtn?: boolean
  /**
   * Runs for the close button alone; a system back does not pass through here.
   */
  onCloseDialog?: () => void
  children: ReactNode
}

/** A card of the caller's own with the round close button below it. */
export function DialogContainerWithClose({ dialog, isShowCloseBtn = true, onCloseDialog, children }: Props) {
  const close = () => {
    // Closing comes first, so the callback finds the dialog already shut, and an error thrown in
    // it cannot keep the dialog open.
    dialog.close()
    onCloseDialog?.()
  }
  return (
    <div className={styles.frame}>
      {children}
      {isShowCloseBtn && (
        <div className={styles.close}>
          <CircularImageButtonBigClick
            image="pop_close_ic"
            size={60}
            imageSize={40}
            label="关闭"
            onTap={close}
          />
        </div>
      )}
    </div>
  )
}
