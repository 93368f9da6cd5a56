import { DurationUtil } from './DurationUtil.ts'

const isoForm = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d(?:\.\d+)?)?(?:Z|[+-]\d\d:?\d\d)?))?$/

export class DateUtil {
  /** Reads "2024-01-02", "2024-01-02 03:04:05" and their like; local time unless the text names a zone. */
  static fromString(text: string): Date {
    const [, day, time = '00:00'] = isoForm.exec(text) ?? []
    const date = new Date(`${day}T${time}`)
    if (Number.isNaN(date.getTime())) throw new SyntaxError(`Invalid date format: ${text}`)
    return date
  }

  /** In milliseconds; null where a server gives no readable time. */
  static timeOf(text: string | null): number | null {
    try {
      return text === null ? null : DateUtil.fromString(text).getTime()
    } catch {
      return null
    }
  }

  static toTimeStamp(date: Date): number {
    return Math.trunc(date.getTime() / 1000)
  }

  /** Local midnight at the start of the day. */
  static toSameDay(date: Date): Date {
    return new Date(date.getFullYear(), date.getMonth(), date.getDate())
  }

  static toSameDayTimeStamp(seconds: number): number {
    return DateUtil.toTimeStamp(DateUtil.toSameDay(new Date(seconds * 1000)))
  }

  /** "01小时05分09秒"; whole days are dropped. */
  static toTimeDescrip(ms: number): string {
    const [hours, minutes, seconds] = DurationUtil.toHMS(ms).split(':')
    return `${hours}小时${minutes}分${seconds}秒`
  }

  /** The length of a video: "01:23", or "01:02:03" from one hour on. */
  static format(ms: number): string {
    const [, minutes, seconds] = DurationUtil.toHMS(ms).split(':')
    const hours = Math.trunc(ms / 3_600_000)
    return `${hours === 0 ? '' : `${String(hours).padStart(2, '0')}:`}${minutes}:${seconds}`
  }
}
