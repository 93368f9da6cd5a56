import { service } from './service.ts'

/**
 * The phone's keyboard lies over the app, whose pages keep their height. What stands at a page's foot rises by
 * `--inset-keyboard`; a host that brings its own service sets that on the root element.
 */
export interface Keyboard {
  /** In CSS pixels; 0 while it is hidden. */
  height(): number
  /** Tells every change until the returned function is called. */
  onChange(listener: (height: number) => void): () => void
}

let height = 0
let inset = 0
const listeners = new Set<(height: number) => void>()

export const keyboard = service('keyboard', {
  height: () => height,
  onChange(listener) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
})

/** Brings the field in use above the keyboard, as far as its page has room to scroll and a `scroll-padding`. */
export function showFieldsAboveKeyboard(): () => void {
  return keyboard.onChange((height) => {
    if (height > 0) document.activeElement?.scrollIntoView({ block: 'nearest' })
  })
}

/** Takes the cursor out of its field, which sends the keyboard away. */
export function closeKeyboard(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}

const view = window.visualViewport
view?.addEventListener('resize', measure)
view?.addEventListener('scroll', measure)

function measure(): void {
  if (!view) return
  // Zoomed in, the fan sees less of the page as well. A browser's own bars take less than any keyboard.
  const covered = Math.round(window.innerHeight - view.height * view.scale)
  const found = covered > 100 ? covered : 0
  // The browser may have moved the page up already, to show the field.
  const rest = Math.max(0, found - Math.round(view.offsetTop))
  if (rest !== inset) document.documentElement.style.setProperty('--inset-keyboard', `${rest}px`)
  inset = rest
  if (found === height) return
  height = found
  for (const listener of [...listeners]) listener(found)
}
