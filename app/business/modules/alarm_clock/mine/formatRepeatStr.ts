/**
 * Turns a comma-separated list of day numbers into Chinese day names, where 1 is Monday and 7 is
 * Sunday.
 */
const names = new Map([...'一二三四五六日'].map((day, at) => [`${at + 1}`, `周${day}`]))

/** Names the days on which an alarm rings. */
export function formatRepeatStr(repeat: string | null): string {
  if (!repeat) return '不重复'
  const pieces = repeat.split(',').toSorted()
  // The empty piece after a trailing comma becomes 0 and drops out. An 8 stays in, so
  // "1,2,3,4,5,6,7,8," has eight days and is spelled out instead of reading 每天.
  const days = new Set(pieces.map(Number).filter((day) => day >= 1 && day <= 64))
  const isEveryDay = days.size === names.size && Math.max(...days) === names.size
  return isEveryDay ? '每天' : pieces.flatMap((piece) => names.get(piece) ?? []).join('、')
}
