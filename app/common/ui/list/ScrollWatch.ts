/*
 * Tells the fan's scrolling from that of code by time. Input events note when they happened and
 * where the elements around their target stand; a scroll event counts only if it follows an input,
 * or another counted scroll, within the pause. A start or a turn is told at once, and a timer that
 * each counted scroll restarts tells the rest.
 */
import type { UserScroll } from './ScrollType.ts'

/** A list goes on by itself after the finger has left; a pause longer than this ends the scroll. */
const pause = 150

interface Place {
  left: number
  top: number
}

/** Hears the fan scroll anything inside an element; scrolling that code does is none of the fan's. */
export class ScrollWatch {
  /**
   * Held weakly, so a list that has left the page can be collected.
   */
  readonly #places = new WeakMap<Element, Place>()
  readonly #tell: (scroll: UserScroll) => void
  /**
   * Null between scrolls, so the next one is told as a start even if its direction is the same.
   */
  #current: { axis: 'x' | 'y'; isForward: boolean } | null = null
  #isTouched = false
  #lastMove = Number.NEGATIVE_INFINITY
  #rest = 0

  constructor(tell: (scroll: UserScroll) => void) {
    this.#tell = tell
  }

  attach(root: HTMLElement): () => void {
    const listening = new AbortController()
    // Scroll events of elements do not bubble; only capturing lets the root hear them from lists
    // inside.
    const options = { capture: true, passive: true, signal: listening.signal }
    const moved = (event: Event) => {
      // A mouse that passes over with no button down scrolls nothing.
      if (event instanceof PointerEvent && event.buttons === 0) return
      this.#lastMove = event.timeStamp
      this.#remember(event.target, root)
    }
    for (const type of ['touchmove', 'wheel', 'keydown', 'pointermove']) {
      root.addEventListener(type, moved, options)
    }
    root.addEventListener(
      'touchstart',
      ({ target }) => {
        this.#isTouched = true
        this.#remember(target, root)
      },
      options,
    )
    for (const type of ['touchend', 'touchcancel'] as const) {
      root.addEventListener(
        type,
        ({ touches }) => {
          // `touches` holds the fingers still down, so lifting one of two does not end the touch.
          this.#isTouched = touches.length > 0
          this.#waitForRest()
        },
        options,
      )
    }
    root.addEventListener('scroll', (event) => this.#scrolled(event), options)
    return () => {
      listening.abort()
      clearTimeout(this.#rest)
    }
  }

  /** Where everything stands that may scroll next. */
  #remember(target: EventTarget | null, root: Element): void {
    for (
      let each = target as Element | null;
      each && each !== root.parentElement;
      each = each.parentElement
    ) {
      // A known place is left alone: reading it again could swallow a move whose scroll event is
      // still on its way.
      if (!this.#places.has(each)) this.#places.set(each, placeOf(each))
    }
  }

  #scrolled({ target, timeStamp }: Event): void {
    if (!(target instanceof Element)) return
    const before = this.#places.get(target) ?? { left: 0, top: 0 }
    const now = placeOf(target)
    // Stored before the check below, so that scrolling by code also moves the base for the next
    // difference.
    this.#places.set(target, now)
    const across = now.left - before.left
    const along = now.top - before.top
    if ((across === 0 && along === 0) || timeStamp - this.#lastMove > pause) return
    // Each counted scroll extends the time, so a list that glides on for seconds still counts as
    // long as its events follow closely.
    this.#lastMove = timeStamp

    // The larger distance decides, and a tie goes to y: 3 across and -8 along is y, backwards.
    const axis = Math.abs(across) > Math.abs(along) ? 'x' : 'y'
    const isForward = (axis === 'x' ? across : along) > 0
    if (this.#current?.axis !== axis || this.#current.isForward !== isForward) {
      this.#current = { axis, isForward }
      this.#tell({ isAtRest: false, axis, isForward })
    }
    this.#waitForRest()
  }

  #waitForRest(): void {
    clearTimeout(this.#rest)
    this.#rest = window.setTimeout(() => {
      // While a finger rests on the list nothing is told; lifting it starts the timer again.
      if (!this.#current || this.#isTouched) return
      this.#tell({ isAtRest: true, ...this.#current })
      this.#current = null
    }, pause)
  }
}

function placeOf({ scrollLeft, scrollTop }: Element): Place {
  return { left: scrollLeft, top: scrollTop }
}
