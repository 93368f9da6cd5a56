/*
 * Words a moment as briefly as its age allows: the clock for today, a word for yesterday, month
 * and day for anything older. Both text methods share one day rule, whose null means that the
 * clock alone says enough. Clock and date are in local time.
 */
import { K } from '#resources/lang/K.ts'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** When a star wrote, as a fan reads it. Times are seconds since the epoch. */
export class ChatModelConvert {
  /** "09:05", "昨天" or "3月5日". */
  static toRelativeTime(seconds: number): string {
    return ChatModelConvert.#dayOf(seconds) ?? ChatModelConvert.toHourMinute(new Date(seconds * 1000))
  }

  /** "09:05", "昨天 09:05" or "3月5日 09:05". */
  static toRelativeTimeWithHourMinute(seconds: number): string {
    const clock = ChatModelConvert.toHourMinute(new Date(seconds * 1000))
    const day = ChatModelConvert.#dayOf(seconds)
    return day === null ? clock : `${day} ${clock}`
  }

  static toHourMinute(date: Date): string {
    return [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':')
  }

  /** 0 today, -1 yesterday. */
  static toPastDay(now: Date, date: Date): number {
    // Rounds down, not towards zero: 23:59 yesterday lies 60 seconds before today began, and -60 /
    // 86,400 must give -1, not 0.
    return Math.floor((DateUtil.toTimeStamp(date) - DateUtil.toTimeStamp(DateUtil.toSameDay(now))) / 86_400)
  }

  static #dayOf(seconds: number): string | null {
    const date = new Date(seconds * 1000)
    const past = ChatModelConvert.toPastDay(new Date(), date)
    if (past > 0) LogUtil.error({ tag: 'ChatModelConvert', msg: 'toRelativeTime(), 发布时间晚于今天' })
    // A moment on a later day is logged, then shown by its clock alone like one of today.
    if (past >= 0) return null
    if (past === -1) return K.common_yesterday
    return `${date.getMonth() + 1}${K.common_month}${date.getDate()}${K.common_day}`
  }
}
