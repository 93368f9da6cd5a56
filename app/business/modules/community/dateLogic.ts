import { useNotifier } from '#platform'
import { ServerClock } from '#system/utils/ServerClock.ts'

/** When a post, comment or message was written, as briefly as a reader wants it. `seconds` since the epoch. */
export function dateLogic(seconds: number | null, now = new Date(ServerClock.now())): string {
  if (seconds === null || seconds < 0) return '刚刚'
  const then = new Date(seconds * 1000)
  const minutes = Math.trunc((now.getTime() - then.getTime()) / 60_000)
  if (minutes < 2) return '刚刚'
  if (minutes <= 60) return `${minutes}分钟前`

  const clock = `${then.getHours()}:${String(then.getMinutes()).padStart(2, '0')}`
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1)
  if (then.toDateString() === now.toDateString()) return `今天${clock}`
  if (then.toDateString() === yesterday.toDateString()) return `昨天${clock}`

  const day = `${then.getMonth() + 1}月${then.getDate()}日`
  return minutes < 366 * 24 * 60 ? day : `${then.getFullYear()}年${day}`
}

/** The same for a view: it stays true for as long as the fan reads. */
export const useDateLogic = (seconds: number | null) =>
  useNotifier(ServerClock.ticks, () => dateLogic(seconds))
