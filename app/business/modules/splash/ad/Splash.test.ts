/*
 * Checks the ads of a start from delivery to display: what is stored, which ad is drawn, how long
 * it shows and what a tap does. The stored settings are real and shared, so each test begins with
 * them removed and with the first attempt already used up. Chance and time are replaced where a
 * result depends on them. Videos are really fetched from the sandbox before the clock is held.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { SplashConfig } from '#business/bean/splash/SplashConfig.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { localFiles, preferences } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { world } from '#sandbox/testing.ts'
import { SplashController } from '../SplashController.ts'
import { chooseSplash } from './chooseSplash.ts'
import { ImageSplash } from './ImageSplash.tsx'
import type { Splash } from './Splash.tsx'
import { SplashLocalSettings } from './SplashLocalSettings.ts'
import { SplashPrismParse } from './SplashPrismParse.ts'
import { VideoSplash } from './VideoSplash.tsx'

/**
 * The address is the same for each screen shape, so the tests do not depend on the size of the
 * window.
 */
const contentAt = (url: string) => ({
  contentResourceUrl: url,
  contentResourceUrl1: url,
  contentResourceUrl2: url,
})
const ad = (values: Partial<SplashConfig> = {}) =>
  new SplashConfig({ id: 1, contentType: 1, ...contentAt('a'), ...values })

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  for (const key of ['key_splash_enabled', 'key_store_splash_config', 'key_display_count1']) {
    preferences.remove(key)
  }
  // The first attempt on a phone shows no ad, which would make the displays below fail.
  await SplashLocalSettings.writeFirstShow(false)
})
afterEach(() => vi.restoreAllMocks())

test('what is delivered shows from the next start on, and each delivery takes the place of the last', async () => {
  const parser = new SplashPrismParse()
  const deliver = async (ads: unknown, isOn: string) => {
    // The list is JSON inside JSON: it is a string within the section and has to be written out
    // twice.
    const section = JSON.stringify({ SplashCloudConfig: JSON.stringify(ads), switch: isOn })
    try {
      // A malformed delivery may throw; what counts here is what is stored afterwards.
      parser.parseData(section)
    } catch {}
    // A delivery waits for nothing.
    await new Promise((done) => setTimeout(done))
    return (await SplashLocalSettings.readSplashConfig())?.map(({ id }) => id)
  }
  const controller = new SplashController()
  expect(await controller.getSplash()).toBeNull()
  expect(await deliver([{ id: 1, contentType: 1 }, { id: 2 }], '1')).toEqual([1, 2])
  expect(await deliver([{ id: 3, contentType: 1 }], '1')).toEqual([3])
  // An empty delivery leaves the stored ads in place.
  expect(await deliver([], '1')).toEqual([3])
  const splash = await controller.getSplash()
  expect(splash?.config.id).toBe(3)

  // A switch that can't be read spoils the whole delivery: ad 4 is not stored, and the earlier
  // switch stays on.
  expect(await deliver([{ id: 4 }], 'on')).toEqual([3])
  expect(await controller.getSplash()).toBe(splash)
  // The reverse case: an id of the wrong type keeps the old list, but the switch is still taken
  // over and hides the ad already chosen.
  expect(await deliver([{ id: '4' }], '0')).toEqual([3])
  expect(await controller.getSplash()).toBeNull()
})

const now = Date.now()
const hour = 3_600_000
// Each row is drawn three times, with chance at 0.1, 0.45 and 0.95. Weights 1 and 3 make a total
// of 4, so the draws fall at 0.4, 1.8 and 3.8: the first lies within ad 1, the others in ad 2. A
// lone ad is drawn even with weight 0, two such ads are not. A window that can't be read does not
// exclude its ad.
test.for([
  { ads: [{ probability: 0 }], drawn: [1, 1, 1] },
  { ads: [{ probability: 1 }, { id: 2, probability: 3 }], drawn: [1, 2, 2] },
  { ads: [{}, { id: 2 }], drawn: [1, 1, 2] },
  { ads: [{ probability: 9_999_999_999 }, { id: 2, probability: -1 }], drawn: [1, 1, 1] },
  { ads: [{ probability: 0 }, { id: 2, probability: 0 }], drawn: [null, null, null] },
  { ads: [{ maxShowCounts: 2 }], drawn: [null, null, null] },
  { ads: [{ maxShowCounts: 3 }], drawn: [1, 1, 1] },
  { ads: [{ expirationDate: `${now - hour},${now + hour}` }], drawn: [1, 1, 1] },
  { ads: [{ expirationDate: `${now + hour},${now + 2 * hour}` }], drawn: [null, null, null] },
  { ads: [{ expirationDate: `${now - 2 * hour},${now - hour}` }, { id: 2 }], drawn: [2, 2, 2] },
  { ads: [{ expirationDate: `${now - 2 * hour},soon` }], drawn: [1, 1, 1] },
  { ads: [{ expirationDate: '1' }], drawn: [1, 1, 1] },
])('of $ads, after two displays, draws $drawn', async ({ ads, drawn }) => {
  // Only ad 1 has been displayed, so a limit of 2 shuts it out and a limit of 3 does not.
  await SplashLocalSettings.writeLocalPrefCount(1, 2)
  const random = vi.spyOn(Math, 'random')
  for (const [at, id] of drawn.entries()) {
    random.mockReturnValue([0.1, 0.45, 0.95][at]!)
    expect((await chooseSplash(ads.map(ad)))?.id ?? null).toBe(id)
  }
})

/** The numbers in the skip button by time, until the ad ends. */
async function watch(splash: Splash): Promise<[number, number | null][]> {
  const start = Date.now()
  const seen: [number, number | null][] = []
  const note = (seconds: number | null) => void seen.push([Date.now() - start, seconds])
  splash.addListener(() => {
    // Notifications that change no number are skipped. Before the first entry the last number
    // counts as null, so an ad without a countdown adds nothing until its end.
    if (splash.secondsLeft !== (seen.at(-1)?.[1] ?? null)) note(splash.secondsLeft)
  })
  expect(await splash.show(() => note(null))).toBe(true)
  await vi.advanceTimersByTimeAsync(20_000)
  // Longer than any ad tested here, so each has ended by itself. A skip after that must not add a
  // second end.
  splash.onClickNextButton()
  return seen
}

const timers = { toFake: ['setTimeout', 'clearTimeout', 'Date'] } as const

// Whole seconds are shown, rounded down: 2500 ms begins at 2, and 999 ms at 0. The 10,001 ms of
// the last row are not used; that ad ends after 3,000.
test.for([
  {
    autoCloseTime: 2500,
    numbers: [
      [0, 2],
      [1000, 1],
      [2000, 0],
      [2500, null],
    ],
  },
  {
    autoCloseTime: 999,
    numbers: [
      [0, 0],
      [999, null],
    ],
  },
  {
    autoCloseTime: 10_001,
    numbers: [
      [0, 3],
      [1000, 2],
      [2000, 1],
      [3000, null],
    ],
  },
])('an ad of $autoCloseTime ms counts down and ends once', async ({ autoCloseTime, numbers }) => {
  vi.useFakeTimers({ toFake: [...timers.toFake] })
  expect(await watch(new ImageSplash(ad({ autoCloseTime })))).toEqual(numbers)
  expect(await SplashLocalSettings.readLocalPrefCount(1)).toBe(1)
})

test('the first attempt on a phone shows nothing and counts nothing', async () => {
  await SplashLocalSettings.writeFirstShow(true)
  const onEnd = vi.fn()
  expect(await new ImageSplash(ad()).show(onEnd)).toBe(false)
  expect(await SplashLocalSettings.readLocalPrefCount(1)).toBe(0)
  // A new splash of the same ad, as the next start would make. The two skips that follow must end
  // it only once.
  const splash = new ImageSplash(ad())
  expect(await splash.show(onEnd)).toBe(true)
  splash.onClickNextButton()
  splash.onClickNextButton()
  expect(onEnd).toHaveBeenCalledOnce()
})

test('a tap queues the link of an ad that has one to open, once', async () => {
  const jump = vi.spyOn(RouteManager.instance, 'jumpByUrl').mockReturnValue(true)
  const tap = async (values: Partial<SplashConfig>) => {
    const onEnd = vi.fn()
    const splash = new ImageSplash(ad(values))
    await splash.show(onEnd)
    splash.onClickOtherArea()
    splash.onClickOtherArea()
    splash.dispose()
    // Taking the recorded jumps out leaves the spy empty for the next case.
    return [onEnd.mock.calls.length, jump.mock.calls.splice(0)]
  }
  const link = '/task_page/main'
  expect(await tap({ jumpType: 1, jumpURL: link })).toEqual([1, [[link, { isDelay: true }]]])
  expect(await tap({ jumpType: 0, jumpURL: link })).toEqual([1, []])
  // With a jump type but no link the tap does nothing at all: the ad is not ended either, and
  // disposing of it does not report an end.
  expect(await tap({ jumpType: 1 })).toEqual([0, []])
})

test('a video shows once it lies on the phone, and one that never plays ends all the same', async () => {
  await localFiles.remove('/tmp/video')
  await world.fault('/files/ad.mp4', { body: 'not a video' })
  const video = ad({ contentType: 2, ...contentAt(`${world.address}/files/ad.mp4`) })
  // The file is not on the phone yet, so nothing is shown and no display is counted.
  expect(await new VideoSplash(video).show(() => {})).toBe(false)
  expect(await SplashLocalSettings.readLocalPrefCount(1)).toBe(0)
  await vi.waitFor(async () => expect(await VideoSplash.prepare(video)).not.toBeNull(), { timeout: 10_000 })
  const splash = new VideoSplash(video)
  vi.useFakeTimers({ toFake: [...timers.toFake] })
  // No number was ever shown, and the end comes after five seconds although the video cannot play.
  expect(await watch(splash)).toEqual([[5000, null]])
  splash.dispose()
})

test('a tap follows a video, a thumb that swipes over it does not', async () => {
  const jump = vi.spyOn(RouteManager.instance, 'jumpByUrl').mockReturnValue(true)
  // A film that can really be played, unlike the broken file above.
  const film = new URL('/~sandbox/media/lanlan-live.mp4', location.origin).href
  const video = ad({ contentType: 2, ...contentAt(film), jumpType: 1, jumpURL: '/task_page/main' })
  await vi.waitFor(async () => expect(await VideoSplash.prepare(video)).not.toBeNull())
  const splash = new VideoSplash(video)
  // It stays until it is followed.
  vi.useFakeTimers({ toFake: [...timers.toFake] })
  await splash.show(() => {})
  await render(splash.build())
  // Without a way the finger goes down and up in one place, which is a tap; otherwise it moves up
  // or down in between.
  const touch = async (way = 0) => {
    const finger = new Finger()
    await finger.down(195, 420)
    if (way !== 0) await finger.move(0, way)
    await finger.up()
  }
  for (const way of [-300, 300]) {
    await touch(way)
    expect(jump).not.toHaveBeenCalled()
  }
  // A browser takes no tap that follows a swipe at once.
  await vi.waitFor(async () => {
    await touch()
    expect(jump).toHaveBeenCalledOnce()
  })
  splash.dispose()
})
