import { expect, test, vi } from 'vitest'
import { startHost } from '../../testing.ts'
import { nextRing, ringByTheClock } from './alarm.ts'

// 2027-01-01 is a Friday.
const friday = (hour: number) => new Date(2027, 0, 1, hour, 0, 30)

test.each([
  ['later today', '', 8, [1, 9]],
  ['tomorrow, when its time is over', '', 10, [2, 9]],
  ['on its next weekday', '7,1,', 8, [3, 9]],
  ['today, when it is one of its weekdays', '7,5,', 8, [1, 9]],
  ['in a week, when it has rung today', '5,', 10, [8, 9]],
])('an alarm rings next %s', (_, repeat, hour, [day, at]) => {
  const alarm = { triggerHour: 9, triggerMinutes: 0, repeat, isClosed: false, needRing: true }
  expect(new Date(nextRing(alarm, friday(hour))!)).toEqual(new Date(2027, 0, day, at))
  expect(nextRing({ ...alarm, isClosed: true }, friday(hour))).toBeNull()
})

test.each([
  ['rings when its time has come', 60_000, 1],
  ['rings late on a hidden page', 2 * 60_000, 1],
  ['stays silent when the computer has slept over it', 10 * 60_000, 0],
])('an alarm %s', (_, gap, times) => {
  vi.useFakeTimers({ now: friday(8) })
  const host = startHost('android')
  const ask = vi.spyOn(host, 'ask')
  host.remember('alarms', [{ id: '1', triggerHour: 8, triggerMinutes: 1, repeat: '' }])
  ringByTheClock(host)
  vi.setSystemTime(friday(8).getTime() + gap)
  vi.advanceTimersByTime(5000)
  expect(ask).toHaveBeenCalledTimes(times)
})
