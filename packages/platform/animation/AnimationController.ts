import { ChangeNotifier } from '../state/ChangeNotifier.ts'

/** dismissed: at the start · completed: at the end, or where `animateTo` was sent. */
export type AnimationStatus = 'dismissed' | 'forward' | 'reverse' | 'completed'

/** A value between 0 and 1 that code moves, frame by frame. For what CSS can animate alone, use CSS. */
export class AnimationController extends ChangeNotifier {
  /** Length of the whole way, in milliseconds. */
  duration: number
  #value = 0
  #status: AnimationStatus = 'dismissed'
  #frame = 0

  constructor(duration: number) {
    super()
    this.duration = duration
  }

  get value(): number {
    return this.#value
  }

  get status(): AnimationStatus {
    return this.#status
  }

  get isAnimating(): boolean {
    return this.#frame !== 0
  }

  /** Settles at the end, never when something else moves the value meanwhile. */
  forward({ from = this.#value } = {}): Promise<void> {
    this.#value = from
    return this.#run(1, 'forward', 'completed')
  }

  reverse({ from = this.#value } = {}): Promise<void> {
    this.#value = from
    return this.#run(0, 'reverse', 'dismissed')
  }

  /** Takes the part of the duration that the way is of the whole, unless it is given. */
  animateTo(target: number, { duration }: { duration?: number } = {}): Promise<void> {
    return this.#run(target, target < this.#value ? 'reverse' : 'forward', 'completed', duration)
  }

  stop(): void {
    cancelAnimationFrame(this.#frame)
    this.#frame = 0
  }

  reset(): void {
    this.stop()
    this.#set(0, 'dismissed')
  }

  override dispose(): void {
    this.stop()
    super.dispose()
  }

  #run(target: number, running: AnimationStatus, end: AnimationStatus, duration?: number): Promise<void> {
    this.stop()
    if (this.isDisposed) return new Promise(() => {})
    const from = this.#value
    const length = duration ?? this.duration * Math.abs(target - from)
    return new Promise((arrived) => {
      let start: number | null = null
      const step = (now: number) => {
        start ??= now
        const time = length > 0 ? Math.min(1, (now - start) / length) : 1
        this.#frame = time < 1 ? requestAnimationFrame(step) : 0
        this.#set(from + (target - from) * time, time < 1 ? running : end)
        if (time === 1) arrived()
      }
      this.#frame = requestAnimationFrame(step)
      this.#set(from, running)
    })
  }

  #set(value: number, status: AnimationStatus): void {
    this.#value = value
    this.#status = status
    this.notifyListeners()
  }
}
