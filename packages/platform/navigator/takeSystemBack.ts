import { backButton } from '../host/backButton.ts'
import type { NavigatorPort } from './contract.ts'

const isGuarded = () => history.state?.guard === true

/**
 * Gives the navigator every system back: the phone's event, and the browser's own button. That one can only be
 * noticed by landing on an older entry of the history, so there is one to fall back from, and to return to.
 */
export function takeSystemBack(navigator: NavigatorPort): void {
  backButton.onBack(() => navigator.back())

  // Browsers pass over entries that were made without a touch of the user.
  const guard = () => {
    if (!isGuarded()) history.pushState({ guard: true }, '')
  }
  addEventListener('pointerup', guard, true)
  addEventListener('keydown', guard, true)
  addEventListener('popstate', () => {
    if (isGuarded()) return
    if (navigator.back()) history.forward()
    else history.back()
  })
}
