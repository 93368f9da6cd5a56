import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { AsyncLimitCall } from './AsyncLimitCall.ts'
import { FutureUtil } from './FutureUtil.ts'
import { SafeCall } from './SafeCall.ts'
import { SafeNotify } from './SafeNotify.ts'

const logged = () => vi.mocked(console.error).mock.calls.map(([line]) => String(line).replace(/^\[.*?\]/, ''))
const fail = () => {
  throw new Error('broken')
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

const later = <T>(ms: number, value: T) => new Promise<T>((resolve) => setTimeout(resolve, ms, value))

describe('AsyncLimitCall', () => {
  test('runs an operation once at a time, and gives up waiting after 5 seconds', async () => {
    const load = vi.fn(() => later(7000, 'loaded'))
    const guarded = AsyncLimitCall.wrap(load, 'default')
    const first = guarded()
    expect(await guarded()).toBe('default')
    await vi.advanceTimersByTimeAsync(4999)
    expect(await guarded()).toBe('default')
    expect(load).toHaveBeenCalledTimes(1)
    await vi.advanceTimersByTimeAsync(1)
    expect(await first).toBe('default')

    await vi.advanceTimersByTimeAsync(1000)
    load.mockImplementation(() => later(2000, 'loaded again'))
    const second = guarded()
    await vi.advanceTimersByTimeAsync(2000)
    expect(await second).toBe('loaded again')
    expect(vi.getTimerCount()).toBe(0)
  })

  test('answers the default for an operation that throws at once, and passes on a later failure', async () => {
    const load = vi.fn<() => Promise<number>>(fail)
    const guarded = AsyncLimitCall.wrap(load, 0)
    expect(await guarded()).toBe(0)
    expect(logged()).toEqual(['[AsyncLimitCall][Error] wrap(), Error: broken'])
    load.mockRejectedValue(new Error('late'))
    await expect(guarded()).rejects.toThrow('late')
    load.mockResolvedValue(5)
    expect(await guarded()).toBe(5)
  })

  test('wrap2 waits without a limit and is free again after a failure', async () => {
    const rename = vi.fn(async (name: string) => later(60_000, name !== ''))
    const guarded = AsyncLimitCall.wrap2(rename, false)
    const first = guarded('小港')
    expect(await guarded('另一个')).toBe(false)
    await vi.advanceTimersByTimeAsync(60_000)
    expect(await first).toBe(true)
    rename.mockRejectedValue(new Error('late'))
    await expect(guarded('')).rejects.toThrow('late')
    await expect(guarded('')).rejects.toThrow('late')
  })
})

test('a listener or function that fails or is absent is logged, and the caller goes on', async () => {
  SafeNotify.notify0(fail)
  SafeNotify.notify1(null, 1)
  await SafeNotify.futureNotify1(() => Promise.reject(new Error('late')), 1)
  expect(SafeCall.call2(fail, 1, 2, { def: 0 })).toBe(0)
  expect(SafeCall.call1(null, 1)).toBe(null)
  expect(SafeCall.call2((a: number, b: number) => a + b, 1, 2)).toBe(3)
  expect(logged()).toEqual([
    '[SafeNotify][Error] notify(), error:Error: broken',
    expect.stringContaining('[SafeNotify][Error] notify1(), error:TypeError'),
    '[SafeNotify][Error] futureNotify1(), eror:Error: late',
    '[SafeCall][Error] call2(), error:Error: broken',
    expect.stringContaining('[SafeCall][Error] call1(), error:TypeError'),
  ])
})

test('doUntil asks again until the test holds; one that throws counts as held', async () => {
  const ready = vi.fn(() => ready.mock.calls.length === 3)
  const done = vi.fn()
  void FutureUtil.doUntil(ready).then(done)
  await vi.advanceTimersByTimeAsync(199)
  expect(done).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(done).toHaveBeenCalled()
  await FutureUtil.doUntil(fail)
})
