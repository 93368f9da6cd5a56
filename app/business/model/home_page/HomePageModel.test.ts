/*
 * Checks that a home answer held back past five seconds is neither waited for nor lost.
 */
import { expect, test, vi } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { HomePageModel } from './HomePageModel.ts'

test('what comes after five seconds still shows', async () => {
  await logIn()
  const letGo = await world.hold('/api/v2/a/home_list')
  const home = new HomePageModel()
  const show = vi.fn(() => home.data)
  home.addListener(show)
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const refreshing = home.refreshData()
  await vi.advanceTimersByTimeAsync(5000)
  expect(await refreshing).toBe(true)
  vi.useRealTimers()
  // The load is still under way here: the refresh has answered true without it, and `data` stays
  // null until the held answer arrives.
  expect([home.hasAnswered, home.data]).toEqual([true, null])
  await letGo()
  await vi.waitFor(() => expect(show.mock.results.at(-1)?.value).not.toBeNull())
})
