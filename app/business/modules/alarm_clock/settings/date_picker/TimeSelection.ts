import { ChangeNotifier } from '#platform'

/** A time of day. Not a `Date`: on the night of a clock change some times of day don't exist. */
export interface TimeOfDay {
  hour: number
  minute: number
  second: number
}
export type Unit = keyof TimeOfDay
type Range = readonly [first: number, last: number]

export interface TimeLimits {
  min: TimeOfDay
  max: TimeOfDay
  /** The chosen time at first; now unless given. */
  start?: TimeOfDay
  /** Between two rows of minutes. */
  minuteDivider?: number
}

/** A time chosen between two others, and the rows that there are to choose from. */
export class TimeSelection extends ChangeNotifier {
  time: TimeOfDay
  readonly #min: TimeOfDay
  readonly #max: TimeOfDay
  readonly #minuteDivider: number

  constructor({ min, max, start = timeOfDay(new Date()), minuteDivider = 1 }: TimeLimits) {
    super()
    this.#min = min
    this.#max = max
    this.#minuteDivider = minuteDivider
    this.time = this.#clamped(start)
  }

  count(unit: Unit): number {
    const [first, last] = this.#range(unit, this.time)
    return Math.floor((last - first) / this.#step(unit)) + 1
  }

  valueAt(unit: Unit, row: number): number {
    return this.#range(unit, this.time)[0] + row * this.#step(unit)
  }

  /** The row of the chosen value, or the one before it where the steps pass it over. */
  rowOf(unit: Unit): number {
    return Math.floor((this.time[unit] - this.#range(unit, this.time)[0]) / this.#step(unit))
  }

  /** Answers whether that changed anything. What no longer lies between the limits moves to the nearer one. */
  choose(unit: Unit, row: number): boolean {
    const value = this.valueAt(unit, row)
    if (value === this.time[unit]) return false
    this.time = this.#clamped({ ...this.time, [unit]: value })
    this.notifyListeners()
    return true
  }

  #step(unit: Unit): number {
    return unit === 'minute' ? this.#minuteDivider : 1
  }

  /** Only in the first and the last hour, and minute, are there limits within. */
  #range(unit: Unit, { hour, minute }: TimeOfDay): Range {
    if (unit === 'hour') return [this.#min.hour, this.#max.hour]
    const isWithin = (limit: TimeOfDay) =>
      hour === limit.hour && (unit === 'minute' || minute === limit.minute)
    return [isWithin(this.#min) ? this.#min[unit] : 0, isWithin(this.#max) ? this.#max[unit] : 59]
  }

  #clamped(time: TimeOfDay): TimeOfDay {
    const clamped = { ...time }
    for (const unit of ['hour', 'minute', 'second'] as const) {
      const [first, last] = this.#range(unit, clamped)
      clamped[unit] = Math.min(last, Math.max(first, clamped[unit]))
    }
    return clamped
  }
}

const timeOfDay = (date: Date): TimeOfDay => ({
  hour: date.getHours(),
  minute: date.getMinutes(),
  second: date.getSeconds(),
})
