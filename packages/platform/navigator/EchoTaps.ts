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
}

/**
 * Tells the second of two quick taps where the first has opened or closed something: it must not press what now lies
 * under the finger, such as the button that pays.
 */
export class EchoTaps {
  #last: Tap | null = null

  take({ detail, clientX: x, clientY: y, timeStamp: time }: MouseEvent, top: Entry | null): boolean {
    const isByKey = detail === 0
    if (isByKey) return false
    const last = this.#last
    const isNear =
      last !== null && time - last.time < reach.time && Math.hypot(x - last.x, y - last.y) < reach.distance
    const isEcho = isNear && last.top !== top
    // The third of three is still an echo of the first.
    this.#last = { x, y, time, top: isEcho ? last.top : top }
    return isEcho
  }
}
