import { afterEach, expect, test, vi } from 'vitest'
import { Life } from '#platform'
import { host } from '#sandbox/testing.ts'
import { afterLongAbsence } from './afterLongAbsence.ts'

afterEach(() => vi.useRealTimers())

test('only who was away for more than an hour counts as back, and again with the network', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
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

  host.network.set('none')
  expect(leaveFor(600)).toBe(2)
  // The phone says it in its own time.
  await new Promise((over) => setTimeout(over))
  for (const kind of ['wifi', 'none', 'wifi'] as const) host.network.set(kind)
  expect(react).toHaveBeenCalledTimes(3)
  life.end()
  expect(leaveFor(600)).toBe(3)
})
