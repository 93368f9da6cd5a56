import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { serviceLocator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { openPage, reported, startHost, world } from '#sandbox/testing.ts'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
// Loaded here, they take nothing of the first test's time.
import '../albums/AlbumPage.tsx'
import '../albums/StarAlbumPage.tsx'
import './AlarmClockMainPage.tsx'

const rows = (table: Parameters<typeof reported>[0]) =>
  reported(table).map(({ action, source }) => [action, source])
const button = (name: string | RegExp) => page.getByRole('button', { name })
const recommended = page.getByRole('heading', { name: '热门推荐' })

beforeEach(async () => {
  startHost('android')
  await openPage('/goods_page/orderlist')
})

test.each([
  ['?source=5', [[1, 5]]],
  ['', [[1, -1]]],
  ['?source=x', []],
])('the link "/alarm_clock/main%s" opens the page and tells %j', async (query, told) => {
  RouteManager.instance.jumpByUrl(`/alarm_clock/main${query}`)
  await expect.element(recommended).toBeVisible()
  expect(rows('lumaroo_alarm_list')).toEqual(told)
})

test('albums without alarms stay, and the retry begins with the first page', async () => {
  const path = '/api/v1/alarm/recommend'
  await world.reset()
  await world.fault(path, { status: 500 })
  await openPage('/alarm_clock/main')
  await expect.element(button('重试')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: '明星合集' })).toBeVisible()
  await world.clearFaults()
  await button('重试').click()
  await expect.element(recommended).toBeVisible()
  expect((await world.requests(path)).map(({ query }) => Object.fromEntries(query).page)).toEqual(['1', '1'])
})

test('taps change nothing while a voice loads, for ten seconds, and one that can’t be heard says so', async () => {
  const toast = vi.spyOn(KToast, 'show')
  const voice = `${world.address}/files/nothing`
  const list = [{ id: 1, main_title: '没有声音', unlock_type: 'free', alarm_url: voice }]
  await world.fault('/api/v1/alarm/recommend', { data: { list } })
  const letGo = await world.hold('/files/nothing')
  await openPage('/alarm_clock/main')
  const playsAfterTap = async () => {
    await button(/没有声音/)
      .first()
      .click()
    return rows('lumaroo_alarm_click').length
  }
  expect([await playsAfterTap(), await playsAfterTap()]).toEqual([1, 1])
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 10_000 })
  expect([await playsAfterTap(), await playsAfterTap()]).toEqual([2, 2])
  await letGo()
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith(K.load_failed_tips))
  expect(await playsAfterTap()).toBe(3)
})

test('two stars’ albums above each other keep to their own, and a voice ends with its album', async () => {
  await openPage('/alarm_clock/main')
  await button('更多').click()
  await button('柚晴').last().click()
  await expect.element(page.getByRole('heading', { name: '柚晴闹钟合集' })).toBeVisible()
  await button(/耳机戴好/).click()
  const player = serviceLocator.get(AudioPlayer)
  await vi.waitFor(() => expect(player.isPlaying).toBe(true))
  // In the end it would fall silent by itself.
  const pause = vi.spyOn(player, 'pause')
  onTestFinished(() => pause.mockRestore())
  await button('返回').last().click()
  await vi.waitFor(() => expect(pause).toHaveBeenCalled())
  expect(rows('lumaroo_alarm_collection_detail')).toEqual([
    [1, 2],
    [2, -1],
  ])
})
