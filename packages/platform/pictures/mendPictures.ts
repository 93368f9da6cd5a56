import { connection } from '../host/connection.ts'
import { lifecycle } from '../host/lifecycle.ts'

/** The pictures that failed, each with how often in a row and its next try. */
const lost = new Map<HTMLImageElement, { times: number; timer: ReturnType<typeof setTimeout> }>()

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
  for (const [image, last] of lost) {
    last.times = 0
    ask(image)
  }
}

function waitFor(image: HTMLImageElement): void {
  const times = (lost.get(image)?.times ?? 0) + 1
  forget(image)
  // The address of a stored file that is gone stays empty.
  if (/^https?:/.test(image.src)) lost.set(image, { times, timer: setTimeout(ask, 2 ** times * 1000, image) })
}

function forget(image: HTMLImageElement): void {
  clearTimeout(lost.get(image)?.timer)
  lost.delete(image)
}

function ask(image: HTMLImageElement): void {
  const address = image.getAttribute('src')
  if (!address || !image.isConnected) forget(image)
  // Not while it is on its way.
  else if (image.complete) image.src = address
}
