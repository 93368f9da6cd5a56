/*
 * Drives the page of ranking periods in a browser, with the server's list replaced by rows each
 * test chooses. The tests follow a card from tap to detail page and report, a period from coming
 * through running to over, and the empty list. The countdown text is checked directly through
 * startsIn. World and traffic are reset before each test, so none sees what another left.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '#platform'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { startsIn } from './startsIn.ts'

const path = '/api/v2/pick/lists'
const serve = (periods: object[]) => world.fault(path, { data: { data: periods } })
/**
 * Takes fractions and negatives: 0.02 is 1.2 seconds ahead, -1 a minute ago.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

// 40 seconds hold no whole minute, yet the card says 1 rather than 0. From a day on, the hours are
// dropped.
test.each([
  [2 * 86_400 + 5 * 3600, '2天后开始'],
  [3 * 3600 + 20 * 60, ' 3小时20分后开始'],
  [40, ' 0小时1分后开始'],
  [-1, '已开始,请刷新页面'],
])('%i seconds before its start a period says "%s"', (seconds, text) => {
  expect(startsIn(seconds * 1000)).toBe(text)
})

// Four taps lead to the detail page but only three are reported, as 查看 lies in the link. Stage 9
// has no look, so its card must not appear.
test('a card leads to its period; the rows count taps on it, but not on its link', async () => {
  await serve([
    { id: 1, name: '下一期', stage: 0, start_at: null, stars: [] },
    { id: 2, name: '这一期', stage: 1 },
    { id: 3, name: '上一期', stage: 2 },
    { id: 4, name: '别的', stage: 9 },
  ])
  await openPage('/star_rank/main')
  for (const name of ['下一期', '这一期', '上一期', '查看']) {
    // The page that was just closed may still be leaving, with "查看往期" on it.
    await page.getByText(name, { exact: true }).click()
    expect(rootNavigator.top?.name).toBe('/star_rank/detail')
    // Back to the list, or the next card couldn't be tapped.
    rootNavigator.pop()
  }
  await expect.element(page.getByText('别的')).not.toBeInTheDocument()
  expect(reported('lumaroo_pk_list')).toEqual([
    { action: 0, pkname: '下一期' },
    { action: 1, pkname: '这一期' },
    { action: 2, pkname: '上一期' },
  ])
})

test('what begins or ends while the fan looks on is loaded anew, in its place', async () => {
  // Only intervals are faked: Date runs on, so the start 1.2 seconds ahead really passes, while
  // the page's 30-second check waits for advanceTimersByTime.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  await serve([{ id: 1, name: '烟花', stage: 0, start_at: inMinutes(0.02) }])
  await openPage('/star_rank/main')
  await expect.element(page.getByText('已开始,请刷新页面')).toBeVisible()
  // Its end is already past, so the next check has a reason to load again.
  await serve([{ id: 1, name: '烟花', stage: 1, end_at: inMinutes(-1) }])
  vi.advanceTimersByTime(30_000)
  await expect.element(page.getByText('进行中')).toBeVisible()
  await serve([{ id: 1, name: '烟花', stage: 2 }])
  vi.advanceTimersByTime(30_000)
  await expect.element(page.getByText('已结束')).toBeVisible()

  // Three more checks pass, and a period that is over must not cause another request.
  const asked = (await world.requests(path)).length
  vi.advanceTimersByTime(90_000)
  expect(await world.requests(path)).toHaveLength(asked)
})

test('a list without periods promises the next one', async () => {
  await serve([])
  await openPage('/star_rank/main')
  await expect.element(page.getByText('活动即将开始，敬请期待哟！')).toBeVisible()
})
