import type { MouseEvent } from 'react'
import type { Entry } from './Entry.ts'

/** A double tap's own second tap comes within this time, in milliseconds, and as near, in pixels. */
export const reach = { time: 300, distance: 24 }

interface Tap {
  x: number
  y: number
  time: number
  /** What lay on top when the finger came. */
  top: Entry | null
  /** What it pressed. */
  hit: Element
  /** What that said of itself before. */
  said: string
}

/**
 * Tells the second of two quick taps where the first has opened, closed, hidden or removed something: it must not press
 * what now lies under the finger, such as the button that pays. Nor may it take back what the first has done to a
 * button, such as a like.
 */
export class EchoTaps {
  #last: Tap | null = null

  take({ detail, clientX: x, clientY: y, timeStamp: time, target }: MouseEvent, top: Entry | null): boolean {
    const isByKey = detail === 0
    if (isByKey) return false
    const touched = target as Element
    // A button may redraw its sign when it is pressed.
    const hit = touched.closest('button') ?? touched
    const said = `${hit.ariaLabel} ${hit.ariaPressed}`
    const last = this.#last
    const isNear =
      last !== null && time - last.time < reach.time && Math.hypot(x - last.x, y - last.y) < reach.distance
    const isTurned = last?.hit === hit && last.said !== said
    const isEcho = isNear && (last.top !== top || !last.hit.checkVisibility() || isTurned)
    // The third of three is still an echo of the first.
    this.#last = isEcho ? { ...last, x, y, time } : { x, y, time, top, hit, said }
    return isEcho
  }
}
