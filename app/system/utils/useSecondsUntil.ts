import { useNotifier } from '#platform'
import { ServerClock } from './ServerClock.ts'

/** Counts down to a time of the server, in milliseconds. Only the small component that shows it should ask. */
export function useSecondsUntil(time: number): number {
  return useNotifier(ServerClock.ticks, () => ServerClock.secondsUntil(time))
}
