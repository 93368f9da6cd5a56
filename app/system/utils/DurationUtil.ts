/**
 * Converts between seconds, milliseconds and clock text, cutting fractions except in
 * `toSecondRound`.
 */
const day = 86_400_000
const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, '0')

/** Durations are whole milliseconds. */
export class DurationUtil {
  static second(seconds: number): number {
    return Math.trunc(seconds * 1000)
  }

  static toSecondRound(ms: number): number {
    return Math.round(ms / 1000)
  }

  /** 3725 seconds give "01:02:05:"; whole days are dropped. */
  static toHMS(ms: number): string {
    // 90,061,000 ms lose one day and leave 3661 seconds: "01:01:01:", with a colon at the end too.
    const seconds = Math.trunc((ms % day) / 1000)
    return [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) => `${twoDigits(part)}:`).join('')
  }
}
