/*
 * Renames flat options into the two button objects of `CustomDialogPro`, which does all the
 * showing.
 */
import type { EntryHandle } from '#platform'
import { CustomDialogPro } from './CustomDialogPro.tsx'

interface Options {
  content: string
  positiveText: string
  /**
   * Must call `dialog.close` with the answer, because `closeAfterClick` is not set here.
   */
  onClickPositiveBtn: (dialog: EntryHandle) => void
  negativeText: string
  onClickNegativeBtn: (dialog: EntryHandle) => void
}

/** A question with two answers. The callbacks close it. */
export class CustomDialog {
  /**
   * `R` is the type of that answer; the compiler does not check it against what the callbacks
   * pass.
   */
  static show<R = boolean>({ content, ...buttons }: Options): EntryHandle<R> {
    return CustomDialogPro.show<R>({
      content,
      positiveBtn: { text: buttons.positiveText, onClickBtn: buttons.onClickPositiveBtn },
      negativeBtn: { text: buttons.negativeText, onClickBtn: buttons.onClickNegativeBtn },
    })
  }
}
