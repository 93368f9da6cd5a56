export class StringUtil {
  static isNotEmpty(text: string | null): text is string {
    return text !== null && text !== ''
  }

  /** Whether nothing but white space is there. */
  static isBlank(text: string | null): boolean {
    return text === null || text.trim() === ''
  }
}
