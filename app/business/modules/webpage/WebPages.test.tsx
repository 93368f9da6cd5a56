import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { StarRankGameDataStore } from '#business/api/star_rank/StarRankGameDataStore.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { RoutePath } from '#common/route/RoutePath.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { rootNavigator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import type { ReportTable } from '#tellus'
import { toGameWebPage } from './toGameWebPage.ts'

const frame = () => document.querySelector('iframe')!

/** A page that posts on a channel as soon as it is there. */
const serve = (path: string, script: string) =>
  world.fault(path, { body: `<script>${script}</script>`, type: 'text/html' })

beforeEach(async () => {
  await openPage('/star_rank/main')
  host.traffic.length = 0
})

test('the app answers the pages that it opens itself, and none that a link names', async () => {
  // The page itself tells whether it can ask the app.
  await serve(
    '/pages/party',
    `getPublicParam = () => SavePicToAlbum.postMessage('${world.address}/party-picture')
     const channel = window.AllActivityAnswerGetappinfo
     fetch('${world.address}/channel/' + typeof channel)
     channel?.postMessage('')`,
  )
  await world.fault('/party-picture', { body: 'picture' })
  const url = `${world.address}/pages/party`

  RouteManager.instance.jumpByUrl(`/activity_web_page?title=港口&listener=&url=${encodeURIComponent(url)}`)
  await expect.element(page.getByRole('heading', { name: '港口' })).toBeVisible()
  await vi.waitFor(async () => expect(await world.requests('/channel/undefined')).toHaveLength(1))
  rootNavigator.pop()

  RouteToPage.toActivityWegPage(url, { title: '聚会' })
  await vi.waitFor(() => expect(host.calls('com.vendra.common.native_call', 'saveAlbum')).toHaveLength(1))
})

test.each<[string, RoutePath, object]>([
  ['CloseGame', '/star_rank/main', {}],
  ['OpenCoinShop', '/shop_page/main', { lumaroo_store: { action: 1, source: 10 } }],
  ['OpenEnergyShop', '/task_page/main', { lumaroo_tasklist: { action: 1, source: 7 } }],
])('a game that posts "%s" twice closes once, and only itself', async (channel, top, reports) => {
  StarRankGameDataStore.type = 'stars'
  await serve('/games/leaving.html', `${channel}.postMessage(''); ${channel}.postMessage('')`)
  const onCloseGame = vi.fn()
  const game = toGameWebPage(`${world.address}/games/leaving.html`, { onCloseGame })
  await game.closed
  await isOn(top)
  for (const [table, row] of Object.entries(reports) as [ReportTable, object][]) {
    await vi.waitFor(() => expect(reported(table)).toMatchObject([row]))
  }
  expect(onCloseGame).toHaveBeenCalledOnce()
  if (top !== '/star_rank/main') rootNavigator.pop()
  expect(rootNavigator.top?.name).toBe('/star_rank/main')
})

test('a page that comes just before the time is up has won it', async () => {
  // It is complete as soon as it hears a word.
  await world.hold('/never')
  await world.fault('/pages/late', {
    body: `<script>onmessage = () => { document.images[0].src = '' }</script><img src="${world.address}/never">`,
    type: 'text/html',
  })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Polling would move the time on.
  const drawn = async (text: string, meanwhile = () => {}) => {
    while (!page.getByText(text).query()) {
      meanwhile()
      await new Promise(requestAnimationFrame)
    }
  }
  RouteToPage.toActivityWegPage(`${world.address}/pages/late`)
  await drawn('加载中...')
  vi.advanceTimersByTime(9500)
  await drawn('加载中100.00%', () => frame().contentWindow!.postMessage('', '*'))
  vi.advanceTimersByTime(999)
  expect(frame().style.visibility).toBe('hidden')
  vi.advanceTimersByTime(1)
  expect(frame().style.visibility).toBe('')
})
