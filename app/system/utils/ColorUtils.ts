const white = 0xffffff

/** Makes CSS colours from the colours in our data, whose eight-digit form carries alpha first. */
export class ColorUtils {
  /** Opaque white for a text without "#", transparent for any other that is no colour. */
  static hexStr2Color(text: string): string {
    if (!text.includes('#')) return css(white, 0xff)
    const digits = text.slice(1)
    if (!/^(?:[\da-f]{6}|[\da-f]{8})$/i.test(digits)) return css(white, 0)
    const alpha = digits.length === 8 ? Number.parseInt(digits.slice(0, 2), 16) : 0xff
    return css(Number.parseInt(digits.slice(-6), 16), alpha)
  }

  /** Takes only "#RRGGBB"; anything else is transparent. */
  static parse(text: string | null, { alpha = 1 } = {}): string {
    if (text?.length !== 7) return css(white, 0)
    return ColorUtils.hexStr2Color(text).slice(0, 7) + byte(255 * alpha)
  }

  static parseInt(rgb: number, { alpha = 1 } = {}): string {
    return css(rgb & white, 255 * alpha)
  }
}

const byte = (value: number) => Math.trunc(value).toString(16).padStart(2, '0')
const css = (rgb: number, alpha: number) => `#${rgb.toString(16).padStart(6, '0')}${byte(alpha)}`
