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

  listen(signal: AbortSignal): void {
    const options = { passive: true, signal }
    this.#scroller.addEventListener('scroll', (event) => this.#scrolled(event), options)
    this.#scroller.addEventListener('wheel', (event) => this.#wheeled(event), options)
    this.#scroller.addEventListener('keydown', (event) => this.#keyed(event), options)
  }

  get isAtEnd(): boolean {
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

  #wheeled({ deltaY, timeStamp }: WheelEvent): void {
    if (timeStamp - this.#lastMove > pause) this.gestureStarted()
    this.moved(deltaY > 0, timeStamp)
  }

  #keyed({ key, target, timeStamp }: KeyboardEvent): void {
    if (target instanceof Element && target.closest('input, textarea')) return
    this.gestureStarted()
    this.moved(['End', 'PageDown', 'ArrowDown'].includes(key), timeStamp)
  }

  #scrolled({ timeStamp }: Event): void {
    const { scrollTop } = this.#scroller
    const towardsEnd = scrollTop > this.#lastOffset
    this.#lastOffset = scrollTop
    if (!this.isAtEnd) this.#arrived = false
    if (timeStamp - this.#lastMove <= pause) this.moved(towardsEnd, timeStamp)
  }

  #arrive(): void {
    if (this.#arrived || !this.isAtEnd) return
    this.#arrived = true
    this.#onArrive()
  }
}
