import type { MouseEvent } from 'react'

/** For a card that answers to taps as a whole: a tap on a button in it belongs to that button alone. */
export function tapOutsideControls(onTap: () => void) {
  return (event: MouseEvent): void => {
    if (event.target instanceof Element && !event.target.closest('button')) onTap()
  }
}
