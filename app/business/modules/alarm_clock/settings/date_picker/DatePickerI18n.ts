const weekdays = ['一', '二', '三', '四', '五', '六', '日']

/** Names for dates, in the app's one language. The week begins on Monday. */
export class DatePickerI18n {
  static getLocaleMonths(): string[] {
    return [...Array(12).keys()].map((month) => `${month + 1}`.padStart(2, '0'))
  }

  static getLocaleWeeks(isFull = true): string[] {
    return weekdays.map((day) => `${isFull ? '星期' : '周'}${day}`)
  }
}
