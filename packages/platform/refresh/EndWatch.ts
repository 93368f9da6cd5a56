/** Scrolling goes on by itself after the finger has left; a pause longer than this ends it. */
const pause = 250

/** Tells when the fan arrives at the end of a list: once per arrival, and never for scrolling that code does. */
export class EndWatch {
  readonly #scroller: HTMLElement
  readonly #reach: () => number
  readonly #onArrive: () => void
  #arrived = false
  #lastOffset = 0
  #lastMove = Number.NEGATIVE_INFINITY

  /** `reach` is the distance from the end that counts as the end. */
  constructor(scroller: HTMLElement, reach: () => number, onArrive: () => void) {
    this.#scroller = scroller
    this.#reach = reach
    this.#onArrive = onArrive
    this.#lastOffset = scroller.scrollTop
  }

  get atEnd(): boolean {
    const { scrollTop, clientHeight, scrollHeight } = this.#scroller
    return scrollHeight - clientHeight - scrollTop <= this.#reach() + 1
  }

  /** A new touch may arrive again where the last one did. */
  gestureStarted(): void {
    this.#arrived = false
  }

  /** The fan moves the list, or tries to where it can't move. */
  moved(towardsEnd: boolean, time: number): void {
    this.#lastMove = time
    if (towardsEnd) this.#arrive()
  }

  wheeled(event: WheelEvent): void {
    if (event.timeStamp - this.#lastMove > pause) this.gestureStarted()
    this.moved(event.deltaY > 0, event.timeStamp)
  }

  scrolled(event: Event): void {
    const { scrollTop } = this.#scroller
    const towardsEnd = scrollTop > this.#lastOffset
    this.#lastOffset = scrollTop
    if (!this.atEnd) this.#arrived = false
    if (event.timeStamp - this.#lastMove <= pause) this.moved(towardsEnd, event.timeStamp)
  }

  #arrive(): void {
    if (this.#arrived || !this.atEnd) return
    this.#arrived = true
    this.#onArrive()
  }
}
