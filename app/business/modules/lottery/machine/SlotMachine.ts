import { ChangeNotifier } from '#platform'

/** `calling` shows a hand that asks for a tap, `opening` waits for the server to say what is inside. */
type BoxState = 'still' | 'shaking' | 'calling' | 'opening'

const pause = 2000

/** Nine boxes behind a lock. Now and then a locked one shakes; once the lock is open, some ask to be tapped. */
export class SlotMachine extends ChangeNotifier {
  lock: 'locked' | 'springing' | 'open' = 'locked'
  readonly boxes: BoxState[] = Array(9).fill('still')
  readonly #isWatched: () => boolean
  #timer: ReturnType<typeof setInterval> | undefined
  #lastShaken = -1

  /** Nothing moves while nobody watches. */
  constructor(isWatched: () => boolean) {
    super()
    this.#isWatched = isWatched
  }

  start(): void {
    this.#repeat(() => this.#shake())
  }

  /** False once it has been unlocked. */
  unlock(): boolean {
    if (this.lock !== 'locked') return false
    clearInterval(this.#timer)
    this.boxes.fill('still')
    this.lock = 'springing'
    this.notifyListeners()
    return true
  }

  /** The lock has sprung and the glass is gone. */
  open(): void {
    if (this.lock !== 'springing') return
    this.lock = 'open'
    this.notifyListeners()
    this.#call()
    this.#repeat(() => this.#call())
  }

  setBox(box: number, state: BoxState): void {
    this.boxes[box] = state
    this.notifyListeners()
  }

  override dispose(): void {
    clearInterval(this.#timer)
    super.dispose()
  }

  #repeat(act: () => void): void {
    this.#timer = setInterval(() => this.#isWatched() && act(), pause)
  }

  /** Never the same box twice in a row. */
  #shake(): void {
    const others = [...this.boxes.keys()].filter((box) => box !== this.#lastShaken)
    this.#lastShaken = others[Math.floor(Math.random() * others.length)]
    this.boxes.fill('still')
    this.setBox(this.#lastShaken, 'shaking')
  }

  #call(): void {
    const left = [...this.boxes.keys()]
    for (let count = 2 + Math.floor(Math.random() * 2); count > 0; count--) {
      const [box] = left.splice(Math.floor(Math.random() * left.length), 1)
      if (this.boxes[box] === 'still') this.boxes[box] = 'calling'
    }
    this.notifyListeners()
  }
}
