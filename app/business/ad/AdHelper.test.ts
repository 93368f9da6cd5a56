import { beforeEach, expect, test, vi } from 'vitest'
import { HostError, rootNavigator } from '#platform'
import { allReported, startHost } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { AdHelper } from './AdHelper.ts'

const main = 'com.vendra.ad/main'
const callback = 'com.vendra.ad/callback'
const tell = (name: string) => host.emit(callback, { name })
const actions = () => allReported().map(({ data }) => data)

let host = startHost('android')
beforeEach(() => {
  host = startHost('android')
  host.answer(main, 'showRewardAd', () => true)
})

test('the phone hears which slot of its maker each position has', async () => {
  await AdHelper.init()
  await vi.waitFor(() => expect(host.calls(main, 'initialize')).toHaveLength(1))
  expect(host.calls(main)[0].args).toMatchObject({ codeMap: { 1: settings.ads.android.slotId } })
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
  host.answer(main, 'loadRewardAd', failLate)
  const onLoadError = vi.fn()
  expect(await AdHelper.showAd({ onLoadError })).toBe(false)
  await vi.waitFor(() => expect(onLoadError).toHaveBeenCalledExactlyOnceWith(1))
  expect(actions()).toEqual([
    { action: 3, scene: 0 },
    { action: 3, scene: 0 },
  ])
  expect(await AdHelper.showAdSimple()).toBe(false)
})

const broken = () => {
  throw new HostError('-1', 'broken')
}
const failLate = () => {
  setTimeout(() => tell('onError'))
  return false
}

test.each<[string, Record<string, () => unknown>]>([
  ['shows no ad and gives no reason', { showRewardAd: () => false, loadRewardAd: () => null }],
  ['breaks at once', { showRewardAd: broken }],
  [
    'breaks at the second try',
    {
      showRewardAd: () => (host.calls(main, 'showRewardAd').length > 1 ? broken() : false),
      loadRewardAd: failLate,
    },
  ],
])('a phone that %s gets no for an answer, and can be asked again', async (_, answers) => {
  for (const [method, answer] of Object.entries(answers)) host.answer(main, method, answer)
  expect(await AdHelper.showAdSimple()).toBe(false)

  host.answer(main, 'showRewardAd', () => true)
  const next = AdHelper.showAdSimple()
  tell('onVideoComplete')
  tell('onAdClose')
  expect(await next).toBe(true)
})

test('the fan sees that an ad is being fetched, until it shows', async () => {
  let bringAd = (_isReady: boolean) => {}
  host.answer(main, 'showRewardAd', () => host.calls(main, 'showRewardAd').length > 1)
  host.answer(main, 'loadRewardAd', () => new Promise((resolve) => (bringAd = resolve)))
  const watched = AdHelper.showAdSimple()
  await vi.waitFor(() => expect(rootNavigator.canPop).toBe(true))
  bringAd(true)
  await vi.waitFor(() => expect(rootNavigator.canPop).toBe(false))
  tell('onAdClose')
  expect(await watched).toBe(false)
})

test('an ad that the fan no longer waits for never comes, and the next one may', async () => {
  let bringAd = (_isReady: boolean) => {}
  let isReady = false
  host.answer(main, 'showRewardAd', () => isReady)
  host.answer(main, 'loadRewardAd', () => new Promise((resolve) => (bringAd = resolve)))
  const onLoadError = vi.fn()
  const given = AdHelper.showAdSimple({ onLoadError })
  await vi.waitFor(() => expect(rootNavigator.canPop).toBe(true))
  rootNavigator.back()
  expect(await given).toBe(false)
  isReady = true
  bringAd(true)
  await new Promise((done) => setTimeout(done))
  expect(host.calls(main, 'showRewardAd')).toHaveLength(1)
  expect(onLoadError).not.toHaveBeenCalled()

  const next = AdHelper.showAdSimple()
  tell('onVideoComplete')
  tell('onAdClose')
  expect(await next).toBe(true)
})

test('a second tap does not take the first one’s reward', async () => {
  const taps = [AdHelper.showAdSimple(), AdHelper.showAdSimple()]
  expect(await taps[1]).toBe(false)
  tell('onVideoComplete')
  tell('onAdClose')
  expect(await taps[0]).toBe(true)
})

test('an ad whose end was never told does not stand in the way of the next', async () => {
  const lost = AdHelper.showAdSimple()
  await new Promise((done) => setTimeout(done))
  const next = AdHelper.showAdSimple()
  expect(await lost).toBe(false)
  tell('onAdClose')
  expect(await next).toBe(false)
  expect(host.calls(main, 'showRewardAd')).toHaveLength(2)
})
