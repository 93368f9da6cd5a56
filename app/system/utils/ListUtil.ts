/**
 * Answers questions about a list and treats null like an empty one, so callers need no check of
 * their own.
 */
type List<T> = readonly T[] | null

/** Reads lists that may be absent. */
export class ListUtil {
  static isEmpty(list: List<unknown>): boolean {
    return !ListUtil.isNotEmpty(list)
  }

  static isNotEmpty<T>(list: List<T>): list is readonly T[] {
    return list !== null && list.length > 0
  }

  static elementAt<T>(list: List<T>, index: number): T | null {
    // Throws even for a null list, whereas an index past the end gives null.
    if (index < 0) throw new RangeError(`index must not be negative: ${index}`)
    return list?.[index] ?? null
  }

  static last<T>(list: List<T>): T | null {
    return list?.at(-1) ?? null
  }

  static foreachIndex<T>(list: List<T>, action: (element: T, index: number) => void): void {
    list?.forEach((element, index) => {
      action(element, index)
    })
  }
}
