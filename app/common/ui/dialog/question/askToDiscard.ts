import type { EntryHandle } from '#platform'
import { CustomDialog } from './CustomDialog.ts'

/**
 * For a page's `onLeave`: it stays until the fan agrees to lose what they haven't sent. By then `mayDiscard` can know
 * better.
 */
export function askToDiscard(page: EntryHandle, mayDiscard = () => true): 'stay' {
  const question = CustomDialog.show({
    content: '还没发送，确定放弃么？',
    positiveText: '继续写',
    onClickPositiveBtn: (dialog) => dialog.close(false),
    negativeText: '放弃',
    onClickNegativeBtn: (dialog) => dialog.close(true),
  })
  // What took long to send may go out meanwhile.
  void page.closed.then(() => question.close())
  void question.closed.then((isGivenUp) => isGivenUp && mayDiscard() && page.close())
  return 'stay'
}
