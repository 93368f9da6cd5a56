/*
 * Runs the main page in a browser and checks two things: what switching tabs reports and
 * broadcasts, and what becomes of links queued before the page was open. The first test listens to
 * the hide and show events itself and reads the usage rows back.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import { DiscoverPart, showDiscover } from '#business/route/mainPageTable.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { openPage, reported } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

test('tabs switch by tap and from other pages, and say who was hidden and who is shown', async () => {
  const seen: unknown[] = []
  EasyEvents.register('main_page_hidden_changed', {
    valueListener: ({ value, extra }) => seen.push([value, extra]),
  })
  const actions = () => reported<{ action: unknown }>('lumaroo_mainpage').map((row) => row.action)
  // A star's message (26) comes when it comes.
  const rows = () => actions().filter((action) => action !== 26)

  await openPage('/home')
  const discover = page.getByRole('button', { name: '发现' })
  await discover.click()
  await discover.click()
  expect(rows()).toEqual(['17', '17'])
  // The second tap reports again but switches nothing, so there is a single pair: tab 1 hidden,
  // then tab 0 shown. `splice` also empties the list.
  expect(seen.splice(0)).toEqual([
    [1, 1],
    [0, 0],
  ])
  expect(DiscoverReport.currentSource).toBe(2)

  await page.getByRole('button', { name: '明星定制' }).click()
  showDiscover(DiscoverPart.video)
  await expect.element(page.getByRole('tab', { name: '视频', selected: true })).toBeVisible()
  // The tap on the custom tab adds '18'. The jump by `showDiscover` is no tap, so it adds no row
  // and turns the source from 2 to 1.
  expect(rows()).toEqual(['17', '17', '18'])
  expect(DiscoverReport.currentSource).toBe(1)
})

test('a link that came before the main page opens on top of it, one a start', async () => {
  const jumpByUrl = vi.spyOn(RouteManager.instance, 'jumpByUrl')
  RouteManager.instance.jumpByUrl('https://xinggang.example/task_page/main', { isDelay: true })
  RouteManager.instance.jumpByUrl('https://xinggang.example/mine_page/main', { isDelay: true })
  // Forgets the two queuing calls above, so that the count below holds just what the page itself
  // opens.
  jumpByUrl.mockClear()
  await openPage('/home')
  await vi.waitFor(() => expect(jumpByUrl).toHaveBeenCalled())
  expect(jumpByUrl).toHaveBeenCalledExactlyOnceWith('https://xinggang.example/task_page/main', {
    replace: false,
  })
})
