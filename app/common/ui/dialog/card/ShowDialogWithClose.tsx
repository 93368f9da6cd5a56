import type { ReactNode } from 'react'
import { type EntryHandle, rootNavigator } from '#platform'
import { SafeNotify } from '#system/utils/SafeNotify.ts'
import { blurred } from '../grounds.ts'
import { DialogContainerWithClose } from './DialogContainerWithClose.tsx'

interface Options {
  childWidget: ReactNode | ((dialog: EntryHandle) => ReactNode)
  /** Whether a system back closes the dialog; true unless given. */
  isCanNavigationBack?: boolean
  isShowCloseBtn?: boolean
  /** The fan closed it: with the close button or a system back. */
  onCloseDialog?: () => void
}

/** Opens a card of the caller's own with a close button below it. A tap beside it does nothing. */
export class ShowDialogWithClose {
  static show<R = void>(options: Options): EntryHandle<R> {
    const { childWidget, isCanNavigationBack = true, isShowCloseBtn, onCloseDialog } = options
    const onClose = () => {
      if (onCloseDialog) SafeNotify.notify0(onCloseDialog)
    }
    return rootNavigator.dialog<R>(
      (_life, dialog) => (
        <DialogContainerWithClose dialog={dialog} isShowCloseBtn={isShowCloseBtn} onCloseDialog={onClose}>
          {typeof childWidget === 'function' ? childWidget(dialog) : childWidget}
        </DialogContainerWithClose>
      ),
      {
        ...blurred,
        barrierDismissible: false,
        onLeave: () => {
          if (!isCanNavigationBack) return 'stay'
          onClose()
          return 'leave'
        },
      },
    )
  }
}
