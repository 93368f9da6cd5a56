import { DateUtil } from './DateUtil.ts'

export class TimeUtils {
  static currentTimeMillis(): number {
    return Date.now()
  }

  /** Now in seconds, rounded to the nearest. */
  static timeStamp(): number {
    return Math.round(Date.now() / 1000)
  }

  static timeStampToDateTime(seconds: number): Date {
    return new Date(seconds * 1000)
  }

  /** In microseconds, unlike its neighbours. */
  static dateToTimeStamp(text: string): number {
    return DateUtil.fromString(text).getTime() * 1000
  }
}
