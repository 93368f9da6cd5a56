/** The world's news has just happened when the server starts, whatever the day. */
const start = Math.floor(Date.now() / 60_000) * 60

export const now = () => Math.floor(Date.now() / 1000)

/** Seconds since the epoch, so many hours before the server started. */
export const hoursAgo = (hours: number) => Math.round(start - hours * 3600)

/** When the clocks last showed this before the server started, or so many days earlier. */
export function lastAt(clock: string, daysEarlier: number): number {
  const [hour, minute] = clock.split(':').map(Number)
  const at = new Date(start * 1000)
  at.setHours(hour, minute, 0, 0)
  const isToday = at.getTime() <= start * 1000
  at.setDate(at.getDate() - daysEarlier - (isToday ? 0 : 1))
  return at.getTime() / 1000
}

const pad = (part: number) => String(part).padStart(2, '0')

/** "2027-01-05 08:30:00" */
export function dateTime(seconds: number): string {
  const at = new Date(seconds * 1000)
  return `${day(seconds)} ${[at.getHours(), at.getMinutes(), at.getSeconds()].map(pad).join(':')}`
}

/** "2027-01-05" */
export function day(seconds: number): string {
  const at = new Date(seconds * 1000)
  return [at.getFullYear(), at.getMonth() + 1, at.getDate()].map(pad).join('-')
}
