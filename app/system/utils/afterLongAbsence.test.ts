import { expect, test, vi } from 'vitest'
import { Life } from '#platform'
import { host } from '#sandbox/testing.ts'
import { afterLongAbsence } from './afterLongAbsence.ts'

test('only who was away for more than an hour, or into another day, counts as back, and again with the network', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 3, 9) })
  const life = new Life()
  const react = vi.fn()
  afterLongAbsence(life, react)
  const leaveFor = (minutes: number) => {
    host.visibility.set('background')
    vi.setSystemTime(Date.now() + minutes * 60_000)
    host.visibility.set('foreground')
    return react.mock.calls.length
  }
  expect([leaveFor(59), leaveFor(59), leaveFor(61), leaveFor(5)]).toEqual([0, 0, 1, 1])
  vi.setSystemTime(new Date(2027, 0, 3, 23, 50))
  expect([leaveFor(5), leaveFor(15), leaveFor(5)]).toEqual([1, 2, 2])

  host.network.set('none')
  expect(leaveFor(600)).toBe(3)
  // The phone says it in its own time.
  await new Promise((over) => setTimeout(over))
  for (const kind of ['wifi', 'none', 'wifi'] as const) host.network.set(kind)
  expect(react).toHaveBeenCalledTimes(4)
  life.end()
  expect(leaveFor(600)).toBe(4)
})
