import { DateUtil } from '#system/utils/DateUtil.ts'

/** When a period begins or ends, in milliseconds; null when its date can't be read. */
export function timeOf(date: string | null): number | null {
  try {
    return date === null ? null : DateUtil.fromString(date).getTime()
  } catch {
    return null
  }
}
