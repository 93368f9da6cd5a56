import type { ReactNode } from 'react'
import { lumaroo_me_welfare_popup } from '#business/report/welfare/lumaroo_me_welfare_popup.ts'
import { CustomDialogPro } from '#common/ui/dialog/question/CustomDialogPro.tsx'
import type { EntryHandle } from '#platform'

/** The frame for typing a gift code; the caller draws what is in it. */
export class ExchangeWelfareDialog {
  /** The cross closes it with false; the caller's button closes it by the handle it is given. */
  static showExchangeDialog({
    content,
    button,
  }: {
    content: (dialog: EntryHandle) => ReactNode
    button: (dialog: EntryHandle) => ReactNode
  }): EntryHandle<boolean> {
    const dialog = CustomDialogPro.show({
      content,
      positiveBtn: button,
      withCloseBtn: true,
      onClickCloseBtn: (dialog) => {
        dialog.close(false)
        lumaroo_me_welfare_popup.reportAll(3)
      },
    })
    lumaroo_me_welfare_popup.reportAll(0)
    return dialog
  }
}
