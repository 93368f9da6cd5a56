type Form = { unit: string; decimals: number; cap: number; capText: string }

export class NumUtil {
  /** For parameters of pages: code brings integers, a link their digits. */
  static integerOf(value: unknown): number | null {
    const number = typeof value === 'string' && /^-?\d+$/.test(value) ? Number(value) : value
    return Number.isSafeInteger(number) ? (number as number) : null
  }

  /** As the usage tables write amounts: 199 is "199.0". */
  static decimalText(value: number): string {
    return Number.isInteger(value) ? value.toFixed(1) : String(value)
  }

  /** In units of ten thousand, as are the next. */
  static formatNumDisplay(count: number): string {
    return inTenThousands(count, { unit: 'w', decimals: 1, cap: 10_000, capText: '9999w+' })
  }

  static formatNumDisplay_CN(count: number): string {
    return inTenThousands(count, { unit: '万', decimals: 2, cap: 100_000, capText: '99999万+' })
  }
}

function inTenThousands(count: number, { unit, decimals, cap, capText }: Form): string {
  if (count <= 9999) return String(count)
  const value = count / 10_000
  if (value >= cap) return capText
  const whole = value.toFixed(0) + unit
  if (Math.ceil(10 * value) === 10 * Math.ceil(value)) return whole
  const exact = value.toFixed(decimals) + unit
  return exact.length <= 5 ? exact : `${whole}+`
}
