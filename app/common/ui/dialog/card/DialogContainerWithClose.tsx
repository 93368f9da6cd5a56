/*
 * Frames the card that `ShowDialogWithClose` opens, and turns a tap on the close button into
 * closing plus a callback.
 */
import type { ReactNode } from 'react'
import type { EntryHandle } from '#platform'
import { CloseButton } from '../CloseButton.tsx'
import styles from './DialogContainerWithClose.module.css'

interface Props {
  dialog: EntryHandle
  isShowCloseBtn?: boolean
  onCloseDialog?: () => void
  children: ReactNode
}

/** A card of the caller's own with the round close button below it. */
export function DialogContainerWithClose({ dialog, isShowCloseBtn = true, onCloseDialog, children }: Props) {
  const close = () => {
    // The dialog closes before the callback runs, so a caller may open the next one from there
    // without this one still standing.
    dialog.close()
    onCloseDialog?.()
  }
  return (
    <div className={styles.frame}>
      {children}
      {isShowCloseBtn && (
        <div className={styles.close}>
          <CloseButton onTap={close} />
        </div>
      )}
    </div>
  )
}
