import { beforeEach, expect, test, vi } from 'vitest'
import { ZestyEnergyRequest } from '#business/api/task/ZestyEnergyRequest.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { HomePageModelCoin } from './HomePageModelCoin.ts'

const infoPath = '/api/v1/a/home/reward/info'
const loads = async () => (await world.requests(infoPath)).length

/** All bubbles are taken; the next one comes in so many seconds, by a server ten minutes behind the phone. */
async function answer(next: number): Promise<void> {
  const time_stamp = Math.round(Date.now() / 1000) - 600
  const data = { avai_num: 0, no_avai_num: 5, time_stamp, next_time_avai: time_stamp + next }
  await world.fault(infoPath, { data })
}

beforeEach(async () => {
  await logIn()
  await world.reset()
  // Only the test lets time pass, however slow the machine is.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] })
})

test('loads once when the next bubble is ready, and never in a row', async () => {
  const coins = new HomePageModelCoin()
  await answer(90)
  await coins.loadingCoinInfo()
  await vi.advanceTimersByTimeAsync(88_000)
  expect(await loads()).toBe(1)

  await answer(-1000)
  await vi.advanceTimersByTimeAsync(3000)
  await vi.waitFor(async () => expect(await loads()).toBe(2))
  await vi.advanceTimersByTimeAsync(4000)
  expect(await loads()).toBe(2)
  await vi.advanceTimersByTimeAsync(3000)
  await vi.waitFor(async () => expect(await loads()).toBe(3))
  coins.dispose()
})

test('rests while the page is covered, also when an answer comes late', async () => {
  const coins = new HomePageModelCoin()
  await answer(10)
  const loading = coins.loadingCoinInfo()
  coins.setCovered(true)
  await loading
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await loads()).toBe(1)
  coins.setCovered(false)
  await vi.advanceTimersByTimeAsync(6000)
  await vi.waitFor(async () => expect(await loads()).toBe(2))
  coins.dispose()
})

test.for([
  ['a lost answer', 3, { status: 503 }],
  ['a closed login', 2, { status: 401, body: '{"code":100402}' }],
] as const)('with %s the bubbles are asked for %i times', async ([, times, fault]) => {
  const asked = vi.spyOn(ZestyEnergyRequest, 'zestyInfo')
  const coins = new HomePageModelCoin()
  await answer(10)
  await coins.loadingCoinInfo()
  await world.fault(infoPath, fault)
  await vi.advanceTimersByTimeAsync(11_000)
  await asked.mock.results[1].value
  await vi.advanceTimersByTimeAsync(6500)
  expect(asked).toHaveBeenCalledTimes(times)
  coins.dispose()
  asked.mockRestore()
})
