import { ChangeNotifier } from '#platform'

/** Notifies at every full second of the server, while somebody listens. */
class Ticks extends ChangeNotifier {
  #timer: ReturnType<typeof setTimeout> | null = null

  override addListener(listener: () => void): () => void {
    this.#timer ??= this.#next()
    return super.addListener(listener)
  }

  override removeListener(listener: () => void): void {
    super.removeListener(listener)
    if (this.hasListeners || this.#timer === null) return
    clearTimeout(this.#timer)
    this.#timer = null
  }

  #next(): ReturnType<typeof setTimeout> {
    const untilFull = 1000 - (ServerClock.now() % 1000)
    return setTimeout(() => {
      this.#timer = this.#next()
      this.notifyListeners()
    }, untilFull)
  }
}

/** The server's time, for all that begins, ends or runs out: the phone's own clock may be wrong. */
export class ServerClock {
  static readonly ticks = new Ticks()
  static #base: { time: number; at: number; phoneTime: number } | null = null

  /** Takes over the `time_stamp` of an answer, in seconds; 0 is a server's way to say that it has none. */
  static set(timeStamp: number | null): void {
    if (timeStamp === null || timeStamp <= 0) return
    ServerClock.#base = { time: timeStamp * 1000, at: performance.now(), phoneTime: Date.now() }
  }

  /** In milliseconds; the phone's time until an answer has told the server's. */
  static now(): number {
    const base = ServerClock.#base
    if (base === null) return Date.now()
    // The browser's steady clock stands still while the phone sleeps, the phone's own may be set back.
    return base.time + Math.max(performance.now() - base.at, Date.now() - base.phoneTime)
  }

  /** Whole seconds until a time of the server, in milliseconds; never below 0. */
  static secondsUntil(time: number): number {
    return Math.max(0, Math.ceil((time - ServerClock.now()) / 1000))
  }
}
