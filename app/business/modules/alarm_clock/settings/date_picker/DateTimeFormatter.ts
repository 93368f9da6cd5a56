import { DatePickerI18n } from './DatePickerI18n.ts'

/** Reads formats like "HH:mm", whose letters are y, M, d, E (weekday), H, m and s. */
export class DateTimeFormatter {
  /** The fields of a format. As a "datetime", those of the date are one field, which comes first. */
  static splitDateFormat(format: string, { mode = null }: { mode?: 'datetime' | null } = {}): string[] {
    const fields = format.split(/[|,\-._: ]+/).filter(Boolean)
    if (mode === null || fields.length === 0) return fields
    let date = ''
    let end = 0
    for (const field of fields) {
      const start = format.indexOf(field)
      if (/[yMdE]/.test(field)) date += format.slice(end, start) + field
      end = start + field.length
    }
    return [date || 'yyyy-MM-dd', ...fields.filter((field) => /^[^yMdE]*[Hms]/.test(field))]
  }

  /** Writes one number in the place of all letters. */
  static formatDateTime(value: number, format: string): string {
    const plain = `${value}`
    const digits = (letter: string) => (text: string) => {
      if (text.includes(letter + letter)) return text.replaceAll(letter + letter, plain.padStart(2, '0'))
      return text.includes(letter) ? text.replaceAll(letter, plain) : plain
    }
    const steps: Record<string, (text: string) => string> = {
      y(text) {
        if (text.includes('yyyy')) return text.replaceAll('yyyy', plain)
        return text.includes('yy') ? text.replaceAll('yy', plain.slice(-2)) : plain
      },
      M(text) {
        if (!text.includes('MMM')) return digits('M')(text)
        const name = DatePickerI18n.getLocaleMonths()[value - 1]
        return text.includes('MMMM')
          ? text.replaceAll('MMMM', name)
          : text.replaceAll('MMM', name.slice(0, 3))
      },
      d: digits('d'),
      E(text) {
        const isFull = text.includes('EEEE')
        return text.replaceAll(isFull ? /EEEE/g : /E+/g, DatePickerI18n.getLocaleWeeks(isFull)[value - 1])
      },
      H: digits('H'),
      m: digits('m'),
      s: digits('s'),
    }
    const written = Object.entries(steps).reduce(
      (text, [letter, write]) => (format.includes(letter) ? write(text) : text),
      format,
    )
    return written === format ? plain : written
  }
}
