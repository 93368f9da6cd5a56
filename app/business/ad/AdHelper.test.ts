import { beforeEach, expect, test, vi } from 'vitest'
import { startHost } from '#sandbox/testing.ts'
import { AdHelper } from './AdHelper.ts'

const main = 'com.vendra.ad/main'
const callback = 'com.vendra.ad/callback'
const tell = (name: string) => host.emit(callback, { name })
const actions = () =>
  host.calls('com.vendra.tellus/method', 'reportData').map(({ args }) => (args as { data: unknown }).data)

let host = startHost('android')
beforeEach(() => {
  host = startHost('android')
  host.answer(main, 'showRewardAd', () => true)
})

test.each([
  { events: ['onVideoComplete', 'onAdClose'], outcome: 'onAdVideoComplete 1' },
  { events: ['onAdClose'], outcome: 'onAdNotFinish 0' },
])('a shown ad ends with $outcome', async ({ events, outcome }) => {
  const heard: string[] = []
  await AdHelper.showAd({
    scene: 1,
    onAdVideoComplete: (value) => heard.push(`onAdVideoComplete ${value}`),
    onAdNotFinish: (value) => heard.push(`onAdNotFinish ${value}`),
  })
  for (const name of ['onAdShow', ...events]) tell(name)
  expect(heard).toEqual([outcome])
  expect(actions()).toEqual([{ action: 4, scene: 1 }])
})

test('a second ad right after the first still reports its end', async () => {
  const first = AdHelper.showAdSimple()
  await vi.waitFor(() => expect(host.calls(main, 'showRewardAd').length).toBeGreaterThan(0))
  tell('onAdClose')
  expect(await first).toBe(false)

  const second = AdHelper.showAdSimple()
  await new Promise((done) => setTimeout(done, 1200))
  expect(host.calls(main, 'loadRewardAd')).toEqual([])
  tell('onVideoComplete')
  tell('onAdClose')
  expect(await second).toBe(true)
})

test('gives up after two failed loads, and says so once', async () => {
  host.answer(main, 'showRewardAd', () => false)
  host.answer(main, 'loadRewardAd', () => {
    setTimeout(() => tell('onError'))
    return false
  })
  const onLoadError = vi.fn()
  expect(await AdHelper.showAd({ onLoadError })).toBe(false)
  await vi.waitFor(() => expect(onLoadError).toHaveBeenCalledExactlyOnceWith(1))
  expect(actions()).toEqual([
    { action: 3, scene: 0 },
    { action: 3, scene: 0 },
  ])
  expect(await AdHelper.showAdSimple()).toBe(false)
})

test('answers also when the phone shows no ad and gives no reason', async () => {
  host.answer(main, 'showRewardAd', () => false)
  host.answer(main, 'loadRewardAd', () => false)
  expect(await AdHelper.showAdSimple()).toBe(false)
})
