import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { dateLogic, useDateLogic } from './dateLogic.ts'

const now = new Date(2027, 0, 10, 14, 20)
const ago = ({ days = 0, minutes = 0, seconds = 0 }) =>
  Math.floor(now.getTime() / 1000) - days * 86_400 - minutes * 60 - seconds

test.each([
  [null, '刚刚'],
  [-1, '刚刚'],
  [ago({ minutes: -10 }), '刚刚'],
  [ago({ seconds: 119 }), '刚刚'],
  [ago({ seconds: 120 }), '2分钟前'],
  [ago({ minutes: 60, seconds: 59 }), '60分钟前'],
  [new Date(2027, 0, 10, 9, 5).getTime() / 1000, '今天9:05'],
  [new Date(2027, 0, 9, 0, 0).getTime() / 1000, '昨天0:00'],
  // Less than 48 hours, but not yesterday.
  [new Date(2027, 0, 8, 23, 59).getTime() / 1000, '1月8日'],
  [ago({ days: 365, minutes: 23 * 60 }), '1月9日'],
  [ago({ days: 366 }), '2026年1月9日'],
])('%s is "%s"', (seconds, text) => {
  expect(dateLogic(seconds, now)).toBe(text)
})

test('shortly after midnight, yesterday evening is still minutes ago', () => {
  const night = new Date(2027, 0, 10, 0, 20)
  const at = (hour: number, minute: number) => new Date(2027, 0, 9, hour, minute).getTime() / 1000
  expect([dateLogic(at(23, 30), night), dateLogic(at(22, 0), night)]).toEqual(['50分钟前', '昨天22:00'])
})

test('a date on a page that stays open keeps up with the server, whatever the phone takes for the time', async () => {
  vi.useFakeTimers({ now: now.getTime() + 3 * 86_400_000 })
  ServerClock.set(now.getTime() / 1000)
  const { result } = await renderHook(() => useDateLogic(ago({ minutes: 1 })))
  expect(result.current).toBe('刚刚')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(result.current).toBe('2分钟前')
})
