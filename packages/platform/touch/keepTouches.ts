const passedOn = new WeakSet<Event>()

/**
 * What a finger stands on may vanish under it, and its touches would reach nothing any more: a drag would never end.
 * They go on to this element instead.
 */
export function keepTouches(root: HTMLElement, detached: AbortSignal): void {
  let lifted = new AbortController()
  const follow = ({ target }: TouchEvent) => {
    lifted.abort()
    lifted = new AbortController()
    const options = { passive: true, signal: AbortSignal.any([lifted.signal, detached]) }
    for (const type of ['touchmove', 'touchend', 'touchcancel'] as const) {
      ;(target as HTMLElement).addEventListener(type, (event) => passOn(event, root), options)
    }
  }
  root.addEventListener('touchstart', follow, { passive: true, signal: detached })
}

/** The innermost of those that are still there hears it first, and it rises from there. */
function passOn(event: TouchEvent, root: HTMLElement): void {
  if (!root.isConnected || root.contains(event.target as Node) || passedOn.has(event)) return
  passedOn.add(event)
  const { type, touches, changedTouches } = event
  // WebKit makes no TouchEvent from touches that it has told before.
  const again = new Event(type, { bubbles: true, cancelable: true })
  root.dispatchEvent(Object.assign(again, { touches, changedTouches }))
}
