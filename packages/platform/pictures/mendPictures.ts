import { connection } from '../host/connection.ts'
import { lifecycle } from '../host/lifecycle.ts'

interface Loss {
  /** How often in a row it has failed. */
  times: number
  /** To the next try. */
  timer: ReturnType<typeof setTimeout>
  isAsked: boolean
}

const lost = new Map<HTMLImageElement, Loss>()

/**
 * Asks again for every picture of the page that fails: after 2, 4, 8… seconds, and at once when the network or the fan
 * is back.
 */
export function mendPictures(): void {
  const hear = (type: 'error' | 'load', tell: (image: HTMLImageElement) => void) =>
    document.addEventListener(type, ({ target }) => target instanceof HTMLImageElement && tell(target), true)
  hear('error', waitFor)
  hear('load', forget)
  connection.onChange((kind) => kind !== 'none' && askForLostPictures())
  lifecycle.onChange((state) => state === 'foreground' && askForLostPictures())
}

/** For a moment at which they may well come. */
export function askForLostPictures(): void {
  for (const [image, loss] of lost) {
    loss.times = 0
    ask(image, loss)
  }
}

function waitFor(image: HTMLImageElement): void {
  const times = (lost.get(image)?.times ?? 0) + 1
  forget(image)
  // The address of a stored file that is gone stays empty.
  if (!/^https?:/.test(image.src)) return
  const loss: Loss = { times, timer: setTimeout(() => ask(image, loss), 2 ** times * 1000), isAsked: false }
  lost.set(image, loss)
}

function forget(image: HTMLImageElement): void {
  clearTimeout(lost.get(image)?.timer)
  lost.delete(image)
}

/** Another one asks: whoever waits for the pictures of a page doesn't wait for one that may never come. */
function ask(image: HTMLImageElement, loss: Loss): void {
  const address = image.getAttribute('src')
  if (!address || !image.isConnected) {
    forget(image)
    return
  }
  if (loss.isAsked) return
  loss.isAsked = true
  const scout = new Image()
  const isStillLost = () => lost.get(image) === loss && image.getAttribute('src') === address
  scout.onload = () => {
    if (!isStillLost()) return
    // Told the address that it already has, a lost picture asks nobody in WebKit.
    image.removeAttribute('src')
    image.src = address
  }
  scout.onerror = () => isStillLost() && waitFor(image)
  scout.src = address
}
