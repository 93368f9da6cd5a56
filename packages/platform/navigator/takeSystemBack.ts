import { backButton } from '../host/backButton.ts'
import type { NavigatorPort } from './contract.ts'

/**
 * Gives the navigator every system back: the phone's event, and the browser's own button. That one can only be
 * noticed by landing on an older entry of the history, so there is one to fall back from, and to return to.
 */
export function takeSystemBack(navigator: NavigatorPort): void {
  backButton.onBack(() => navigator.back())

  let latest: number = history.state?.guard ?? 0
  let { length } = history
  const isGuarded = () => history.state?.guard === latest

  // Browsers pass over entries that were made without a touch of the user. A web page in a frame leaves its own
  // above the guard, where a back would do nothing.
  const guard = () => {
    if (isGuarded() && history.length === length) return
    latest++
    history.pushState({ guard: latest }, '')
    length = history.length
  }
  addEventListener('pointerup', guard, true)
  addEventListener('keydown', guard, true)
  addEventListener('popstate', () => {
    if (isGuarded()) return
    if (navigator.back()) history.forward()
    else history.back()
  })
}
