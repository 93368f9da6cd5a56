/** As the week is shown and stored: Sunday is 7 and comes first, Monday is 1. */
export const weekdays: readonly number[] = [7, 1, 2, 3, 4, 5, 6]

/** The weekdays of an alarm that repeats; what is none is passed over. */
export const readRepeat = (repeat: string | null): Set<number> =>
  new Set(
    repeat
      ?.split(',')
      .map(Number)
      .filter((day) => weekdays.includes(day)),
  )

/** Each weekday with a comma after it. */
export const writeRepeat = (days: ReadonlySet<number>): string =>
  weekdays
    .filter((day) => days.has(day))
    .map((day) => `${day},`)
    .join('')
