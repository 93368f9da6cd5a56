import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { DiscoverPart, showDiscover } from '#business/route/mainPageTable.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { loaderOf } from '../../video/loaderOf.ts'
import { DiscoverPageState } from './DiscoverPageState.ts'

const tidbits = '/api/v1/a/tidbits/list'
const nothing = { video_id: '', new: 99, term_id: '', term_name: '' }

async function openTab(part: DiscoverPart) {
  await openPage('/home')
  await expect.element(page.getByRole('button', { name: '发现' })).toBeVisible()
  showDiscover(part)
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  host.traffic.length = 0
})

test('asked for from another page, the videos come, and each tap is told', async () => {
  await openTab(DiscoverPart.video)
  const card = page.getByRole('button', { name: '晚安港湾' })
  await expect.element(card).toBeVisible()
  const term = { term_id: expect.stringMatching(/./), term_name: '第12期 · 港口有风' }
  expect(reported('lumaroo_discover')).toEqual([{ ...nothing, action: 1, source: 1, ...term }])

  await page.getByRole('button', { name: '星港', exact: true }).click()
  await page.getByRole('button', { name: '发现', exact: true }).click()
  await card.click()
  const video = { video_id: expect.stringMatching(/./), new: 1 }
  expect(reported('lumaroo_discover').slice(1)).toEqual([
    { ...nothing, action: 1, source: 2 },
    { action: 2, source: 2, ...video, ...term },
  ])
  expect(reported('lumaroo_discover_selected')).toEqual([
    { action: 2, source: 0, video_id: video.video_id, ...term },
  ])
})

test('the square tells where it is read, also after other lists of posts', async () => {
  await openTab(DiscoverPart.square)
  const messages = page.getByRole('button', { name: '消息', exact: true })
  await expect.element(messages).toBeVisible()
  const above = rootNavigator.push(() => null)
  PostListReporter.source_from = 3
  above.close()
  await messages.click()
  expect(reported('lumaroo_post_feed').at(-1)).toMatchObject({ action: 12, source: 2, feed_type: 1 })
})

test('what failed without a network is asked for anew when it is seen again', async () => {
  await openPage('/home')
  const discover = page.getByRole('button', { name: '发现', exact: true })
  await expect.element(discover).toBeVisible()
  const part = (name: string) => page.getByRole('tab', { name })
  const retry = page.getByRole('button', { name: '重试' })
  host.network.set('none')
  onTestFinished(() => host.network.set('wifi'))
  await discover.click()
  await expect.element(retry).toBeVisible()
  await part('视频').click()
  await expect.element(retry).toBeVisible()
  host.network.set('wifi')
  await part('广场').click()
  await expect.element(page.getByText('澜澜在甲板上录了一段晚安')).toBeVisible()
  await part('视频').click()
  await expect.element(page.getByRole('button', { name: '晚安港湾' })).toBeVisible()
})

test('a pager goes on with what the grid loads already, and keeps its videos through a refresh', async () => {
  const state = new DiscoverPageState()
  await state.refresh()
  const first = [...state.items]
  const [goOn, goOnLater] = [loaderOf(state), loaderOf(state)]
  const loading = state.loadMore()
  const longer = (await goOn()) as VideoItemBean[]
  await loading
  expect(longer.length).toBeGreaterThan(first.length)
  expect(longer.slice(0, first.length)).toEqual(first)
  expect(await world.requests(tidbits)).toHaveLength(2)

  const refreshing = state.refresh()
  const longest = (await goOnLater()) as VideoItemBean[]
  await refreshing
  expect(longest.slice(0, first.length)).toEqual(first)
  expect(longest.map(({ videoId }) => videoId)).toEqual(longer.map(({ videoId }) => videoId))
  state.dispose()
})

test('a pager over the list asks again for a page that was lost, and outlasts another fan’s login', async () => {
  const state = new DiscoverPageState()
  await state.refresh()
  const goOn = loaderOf(state)
  const show = vi.spyOn(KToast, 'show')
  await world.fault(tidbits, { status: 500, times: 1 })
  expect(await goOn()).toMatchObject({ errMsg: K.server_error_tip })
  expect(show).not.toHaveBeenCalled()
  const shown = (await goOn()) as VideoItemBean[]
  expect(shown).toHaveLength(20)

  await logIn(LoginType.weChat)
  const longer = (await goOn()) as VideoItemBean[]
  expect(longer.slice(0, 20)).toEqual(shown)
  expect(longer.length).toBeGreaterThan(20)
  expect(await goOn()).toEqual(longer)
  state.dispose()
})

test('a page that does not come leaves the grid, and the next arrival asks for it again', async () => {
  const state = new DiscoverPageState()
  await state.refresh()
  const { length } = state.items
  await world.fault(tidbits, { status: 500 })
  await state.loadMore()
  await world.fault('/api/v1/a/featured/latest_list', { status: 500 })
  await state.refresh()
  expect([state.isEmpty, state.items.length, state.term?.termName]).toEqual([
    false,
    length,
    '第12期 · 港口有风',
  ])
  await world.clearFaults()
  await state.loadMore()
  expect(state.items.length).toBeGreaterThan(length)
  state.dispose()
})
