import { devTools } from './devTools.ts'

type Point = { x: number; y: number }

/** For tests: a finger that the browser takes for a real one, with its own scrolling. */
export class Finger {
  readonly #pace: number | null
  #at: Point = { x: 0, y: 0 }
  #time = 0
  /** No touch comes before the last one, though a pace may run ahead of the clock. */
  static #latest = 0

  /** With a pace, the page sees a step every so many milliseconds, however slow the machine is. */
  constructor(pace: number | null = null) {
    this.#pace = pace
  }

  async down(x: number, y: number): Promise<void> {
    this.#at = { x, y }
    this.#time = Math.max(Date.now(), Finger.#latest)
    await this.#send('touchStart')
  }

  /** Moves on by so much, in steps as a hand does. */
  async move(dx: number, dy: number, steps = 8): Promise<void> {
    const { x, y } = this.#at
    for (let step = 1; step <= steps; step++) {
      this.#at = { x: x + (dx * step) / steps, y: y + (dy * step) / steps }
      await this.#send('touchMove')
      await new Promise(requestAnimationFrame)
    }
  }

  async up(): Promise<void> {
    await this.#dispatch('touchEnd', [])
  }

  /** Turns a wheel, or moves on a trackpad: a gesture of its own, with so many pixels in each of its events. */
  async wheel(x: number, y: number, deltaX: number, deltaY: number, events = 1): Promise<void> {
    this.#at = { x, y }
    this.#time = Math.max(Date.now(), Finger.#latest + 200)
    for (let event = 1; event <= events; event++) {
      const place = this.#onScreen()
      const timestamp = this.#nextTime()
      const params = { type: 'mouseWheel', ...place, deltaX, deltaY, timestamp }
      await devTools.send('Input.dispatchMouseEvent', params)
    }
  }

  async #send(type: string): Promise<void> {
    await this.#dispatch(type, [this.#onScreen()])
  }

  async #dispatch(type: string, touchPoints: Point[]): Promise<void> {
    const timestamp = this.#nextTime()
    await devTools.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp })
  }

  /** The page under test lies in a frame of the test bench. */
  #onScreen(): Point {
    const frame = window.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 }
    const scale = window.frameElement ? window.frameElement.getBoundingClientRect().width / innerWidth : 1
    return { x: frame.x + this.#at.x * scale, y: frame.y + this.#at.y * scale }
  }

  #nextTime(): number | undefined {
    this.#time += this.#pace ?? 0
    Finger.#latest = this.#time
    return this.#pace === null ? undefined : this.#time / 1000
  }
}
