import '#common/ui/tokens.css'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { VideoCacheManager } from '#common/ui/video/cache/VideoCacheManager.ts'
import {
  type Life,
  localFiles,
  NavigatorView,
  preferences,
  rootNavigator,
  serviceLocator,
  videos,
  wakeLock,
} from '#platform'
import { K } from '#resources/lang/K.ts'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { Finger } from '#sandbox/Finger.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { openVideoPager } from './openVideoPager.ts'
import type { VideoPagerOptions } from './options.ts'
import { DisplayMode, PlayMode } from './PlayMode.ts'
import { VideoControlModel } from './VideoControlModel.ts'
import { ZestyPlayerWidget } from './ZestyPlayerWidget.tsx'

const made: FakeVideo[] = []
const address = (at: number) => `https://example.com/${at}.mp4`
const list = (from: number, to: number) =>
  [...Array(to - from).keys()].map((at) =>
    VideoItemBean.fromJson({
      video_id: String(3001 + from + at),
      mp4_path: address(from + at),
      name: `视频 ${from + at}`,
      thumb_is: '0',
      thumb_num: '9',
    }),
  )

/** The players of one video that still live. */
const playersOf = (at: number) =>
  made.filter(({ source, isDisposed }) => !isDisposed && 'url' in source && source.url === address(at))
const live = () => made.filter(({ isDisposed }) => !isDisposed)
const playing = () => live().filter(({ value }) => value.isPlaying)

interface Row {
  action: number
  video_id: string
  screen_type: number
}

const rows = () => reported<Row>('lumaroo_video_detail')
const actions = () => rows().map(({ action }) => action)

async function show(options: Partial<VideoPagerOptions> = {}) {
  rootNavigator.push(() => null, { name: '/home', clear: true })
  await render(<NavigatorView navigator={rootNavigator} />)
  const pager = openVideoPager({ entities: list(0, 4), position: 0, ...options })
  await vi.waitFor(() => {
    expect(playing()).toHaveLength(1)
    // Its video plays before it has come to rest, and a finger would miss it.
    expect(document.elementFromPoint(0, 420)?.closest('[aria-hidden="false"]')).toBeTruthy()
  })
  return pager
}

async function swipe(dy: number) {
  const finger = new Finger(16)
  await finger.down(200, 420 - dy / 2)
  await finger.move(0, dy)
  await finger.up()
}

/** A finger on the knob, and the way that moves it by a quarter of the video. */
async function holdKnob() {
  const knob = page.getByRole('slider').first().element()
  // Where it glides to, not where it is on its way.
  for (const motion of document.getAnimations()) motion instanceof CSSTransition && motion.finish()
  const { left, top } = knob.getBoundingClientRect()
  const finger = new Finger(16)
  await finger.down(left + 14, top + 14)
  return { finger, quarter: knob.parentElement!.offsetWidth / 4 }
}

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.spyOn(videos, 'open').mockImplementation((source) => {
    const video = new FakeVideo(source)
    made.push(video)
    return video
  })
  await world.reset({ all: true })
  await logIn()
  host.traffic.length = 0
  made.length = 0
})

test('opened at its last video, a list grows at once and goes on without a restart', async () => {
  const entities = list(0, 4)
  const nextPageLoader = vi.fn(async () => {
    entities.push(...list(4, 7))
    return entities
  })
  await show({ entities, position: 3, nextPageLoader })
  expect(nextPageLoader).toHaveBeenCalledOnce()
  for (let at = 4; at < 7; at++) {
    await swipe(-300)
    await vi.waitFor(() => expect(playersOf(at)[0]?.value.isPlaying).toBe(true))
    expect(playing()).toHaveLength(1)
    expect(live().length).toBeLessThanOrEqual(3)
  }
  expect(made.filter(({ source }) => 'url' in source && source.url === address(3))).toHaveLength(1)
  expect(nextPageLoader).toHaveBeenCalledTimes(2)
})

test('half a swipe and back leaves the video under the fan’s tap', async () => {
  await show({ isNeedCache: true })
  const finger = new Finger(200)
  await finger.down(200, 600)
  await finger.move(0, -250)
  await finger.move(0, 240)
  await finger.up()
  await page
    .getByRole('button', { name: '视频画面' })
    .first()
    .click({ position: { x: 100, y: 100 } })
  await expect.element(page.getByRole('button', { name: '播放', exact: true })).toBeVisible()
  expect(playersOf(0)[0]?.value.isPlaying).toBe(false)
  expect(playing()).toHaveLength(0)
  expect(actions()).toEqual([1, 2])
})

test('each touch that drags on at the last video is told once that there is no more', async () => {
  await show({ position: 3 })
  const toast = vi.spyOn(KToast, 'show')
  for (const touches of [1, 2]) {
    await swipe(-500)
    expect(toast.mock.calls).toEqual(Array(touches).fill([K.no_more_content]))
  }
  await swipe(300)
  await vi.waitFor(() => expect(playersOf(2)[0]?.value.isPlaying).toBe(true))
  expect(toast).toHaveBeenCalledTimes(2)
})

test('a drag past the end asks once more, and says what came of it', async () => {
  const lost = new HttpResult({ code: -1, errMsg: '网络连接失败，请检查网络后重试' })
  const entities = list(0, 2)
  let letGo = (_: VideoItemBean[]) => {}
  const late = new Promise<VideoItemBean[]>((resolve) => {
    letGo = resolve
  })
  const answers = [lost, lost, null, entities, late, list(0, 3)]
  const nextPageLoader = vi.fn(async () => answers.shift() ?? null)
  const toast = vi.spyOn(KToast, 'show')
  await show({ entities, position: 1, nextPageLoader })
  expect(toast).not.toHaveBeenCalled()
  for (const said of [lost.errMsg, K.server_error_tip, K.no_more_content, K.loading]) {
    await swipe(-500)
    await vi.waitFor(() => expect(toast.mock.calls).toEqual([[said]]))
    toast.mockClear()
  }
  await swipe(-500)
  expect(toast.mock.calls).toEqual([[K.loading]])
  letGo(entities)
  await vi.waitFor(() => expect(toast.mock.calls).toEqual([[K.loading], [K.no_more_content]]))
  expect(nextPageLoader).toHaveBeenCalledTimes(5)
  await swipe(-500)
  await vi.waitFor(() => expect(playersOf(2)[0]?.value.isPlaying).toBe(true))
  expect(toast).toHaveBeenCalledTimes(2)
})

test('the knob seeks where it is let go, and the times wait for the video', async () => {
  await show()
  const video = playersOf(0)[0]!
  video.emit({ position: 1250 })
  const knob = page.getByRole('slider').first()
  await expect.element(knob).toHaveAttribute('aria-valuenow', '13')
  const { finger, quarter } = await holdKnob()
  await finger.move(quarter, -40)
  expect(video.value.isPlaying).toBe(false)
  await expect.element(page.getByText('00:01')).toBeVisible()
  await finger.up()
  await vi.waitFor(() => expect(Math.abs(video.value.position - 3750)).toBeLessThan(60))
  expect(video.calls.at(-1)).toBe('play')
  await vi.waitFor(() => expect(actions()).toEqual([1, 5]))
  expect(playersOf(0)).toEqual(playing())
})

test('a list whose end was reached in the turned picture goes on when it is turned back', async () => {
  const entities = list(0, 2)
  const nextPageLoader = vi.fn(async () => {
    entities.push(...list(2, 4))
    return entities
  })
  await show({ mode: PlayMode.SupportFullScreen, entities, nextPageLoader })
  await page.getByRole('button', { name: '全屏', exact: true }).first().click()
  // Paused, the controls stay however long the machine takes.
  await page.getByRole('button', { name: '暂停' }).first().click()
  await page.getByRole('button', { name: '下一个' }).first().click()
  await vi.waitFor(() => expect(playersOf(1)[0]?.value.isPlaying).toBe(true))
  rootNavigator.back()
  await swipe(-300)
  await vi.waitFor(() => expect(playersOf(2)[0]?.value.isPlaying).toBe(true))
  expect(nextPageLoader).toHaveBeenCalledOnce()
})

test('in the turned picture the knob stays under the finger', async () => {
  await show({ mode: PlayMode.SupportFullScreen })
  const video = playersOf(0)[0]!
  video.emit({ position: 2500 })
  await page.getByRole('button', { name: '全屏', exact: true }).first().click()
  // Paused, the controls stay however long the machine takes.
  await page.getByRole('button', { name: '暂停' }).first().click()
  const picture = page.getByRole('button', { name: '视频画面' }).first()
  await vi.waitFor(() => expect(picture.element().getBoundingClientRect().height).toBe(innerHeight))
  const { finger, quarter } = await holdKnob()
  await finger.move(30, 2 * quarter)
  await finger.up()
  await vi.waitFor(() => expect(Math.abs(video.value.position - 7500)).toBeLessThan(60))
  expect(video.value.isPlaying).toBe(true)
})

test.each([
  ['caller shows', { mode: PlayMode.CallShow, displayMode: DisplayMode.Covered }],
  ['a topic’s video', { mode: PlayMode.TopicVideo, isCanScrollPage: false }],
  ['a splash video', { mode: PlayMode.NoCover, isNeedSilence: true, isCanScrollPage: false }],
] as const)('%s leave the phone as it was', async (_, options) => {
  const pager = await show(options)
  await vi.waitFor(async () => expect(await wakeLock.isOn()).toBe(true))
  pager.close()
  await vi.waitFor(async () => expect(await wakeLock.isOn()).toBe(false))
  await vi.waitFor(() => expect(live()).toHaveLength(0))
  const toast = vi.spyOn(KToast, 'show')
  host.network.set('mobile')
  host.network.set('wifi')
  expect(toast).not.toHaveBeenCalled()
})

test('turned and turned back by the phone’s back key, the same video goes on', async () => {
  await show({ mode: PlayMode.SupportFullScreen })
  const video = playersOf(0)[0]!
  video.emit({ position: 4000 })
  await page.getByRole('button', { name: '全屏', exact: true }).first().click()
  const picture = page.getByRole('button', { name: '视频画面' }).first()
  await vi.waitFor(() => expect(picture.element().getBoundingClientRect().height).toBe(innerHeight))
  expect([host.orientations.value, host.systemBars.value]).toEqual(['landscape', false])
  await swipe(-500)

  rootNavigator.back()
  expect([host.orientations.value, host.systemBars.value]).toEqual(['portrait', true])
  expect(playing()).toEqual([video])
  expect(video.value.position).toBe(4000)
  await vi.waitFor(() => expect(actions()).toEqual([1, 6, 7]))
  expect(rows().map(({ screen_type }) => screen_type)).toEqual([2, 2, 1])
})

test('a like counts when the server has taken it, and is seen wherever the video stands', async () => {
  const entities = list(0, 2)
  const [copy] = list(0, 1)
  await show({ entities })
  const heart = page.getByRole('button', { name: '喜欢', exact: true }).first()
  const toast = vi.spyOn(KToast, 'show')
  await world.fault('/api/v1/a/video/give_thumb', { status: 500, times: 1 })
  await heart.click()
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith(K.server_error_tip))
  expect(actions()).toEqual([1, 11])
  await heart.click()
  await expect.element(page.getByRole('button', { name: '取消喜欢' })).toBeVisible()
  expect(copy).toMatchObject({ thumbIs: '1', thumbNum: expect.not.stringMatching(/^9$/) })
  expect(entities.map(({ thumbIs }) => thumbIs)).toEqual(['1', '0'])
  expect(actions()).toEqual([1, 11, 11, 12])
})

test('a pager of somebody else’s model follows it, and leaves it alive', async () => {
  const entities = list(0, 3)
  const model = new VideoControlModel(entities, 1, PlayMode.Feed, 2)
  model.progress = 0.5
  const pager = await show({
    entities,
    mode: PlayMode.Feed,
    videoControlModel: model,
    isCanScrollPage: false,
  })
  expect(playersOf(1)[0]?.calls).toContain('seek 5000')
  model.nextPage()
  await vi.waitFor(() => expect(playersOf(2)[0]?.value.isPlaying).toBe(true))
  pager.close()
  await vi.waitFor(() => expect(actions()).toEqual([1, 3, 1]))
  expect(model.isDisposed).toBe(false)
  model.dispose()
})

test('a player inside a feed hands its place on to the one that takes over', async () => {
  const [video] = list(0, 1)
  const model = new VideoControlModel([video], 0, PlayMode.Feed, 2)
  const options = { mode: PlayMode.Feed, videoControlModel: model }
  const opened: Life[] = []
  const play = () => {
    rootNavigator.push((life) => {
      opened.push(life.part())
      return ZestyPlayerWidget.open(video, options, opened.at(-1)!)
    })
    return vi.waitFor(() => expect(playing()).toHaveLength(1))
  }
  rootNavigator.push(() => null, { name: '/home', clear: true })
  await render(<NavigatorView navigator={rootNavigator} />)
  await play()
  playing()[0].emit({ position: 2500 })
  await vi.waitFor(() => expect(model.progress).toBe(0.25))
  opened[0].end()
  expect(live()).toHaveLength(0)
  await play()
  expect(playing()[0].calls).toContain('seek 2500')
  opened[1].end()
  model.dispose()
})

test('an alarm that is being heard ends when a video plays, also one in a feed', async () => {
  const voice = serviceLocator.get(AudioPlayer)
  await voice.play('/~sandbox/media/lanlan-voice-1.mp3')
  await vi.waitFor(() => expect(voice.isPlaying).toBe(true))
  const [video] = list(0, 1)
  const videoControlModel = new VideoControlModel([video], 0, PlayMode.Feed, 2)
  rootNavigator.push((life) => ZestyPlayerWidget.open(video, { videoControlModel }, life))
  await vi.waitFor(() => expect(voice.isPlaying).toBe(false))
})

test('a video pauses while nobody looks', async () => {
  await show()
  const above = rootNavigator.push(() => null)
  await vi.waitFor(() => expect(playing()).toHaveLength(0))
  host.visibility.set('background')
  above.close()
  expect(playing()).toHaveLength(0)
  host.visibility.set('foreground')
  expect(playing()).toHaveLength(1)
})

test('a phone that lets go on what it paused starts nothing that nobody sees', async () => {
  await show()
  const [left] = playing()
  left.emit({ isPlaying: false })
  await swipe(-300)
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  const [seen] = playing()
  left.emit({ isPlaying: true })
  expect(playing()).toEqual([seen])

  seen.emit({ isPlaying: false })
  host.visibility.set('background')
  seen.emit({ isPlaying: true })
  expect(playing()).toEqual([])
  host.visibility.set('foreground')
  expect(playing()).toEqual([seen])
})

test('a video that lost the network comes back with it, where it broke off', async () => {
  await show()
  const lost = playersOf(0)[0]!
  host.network.set('none')
  lost.emit({ isPlaying: false, error: 'lost', position: 2500 })
  host.network.set('wifi')
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  expect(playing()[0].calls).toContain('seek 2500')
  expect(lost.isDisposed).toBe(true)
})

test('a video that stalls says so, and one that failed offers to play it again', async () => {
  vi.spyOn(FakeVideo.prototype, 'surface').mockReturnValue('film' as never)
  await show()
  const failed = playersOf(0)[0]!
  const waiting = page.getByText(K.loading)
  await expect.element(waiting).not.toBeInTheDocument()
  failed.emit({ isBuffering: true })
  await expect.element(waiting).toBeVisible()
  failed.emit({ isPlaying: false, error: 'lost' })
  await expect.element(waiting).not.toBeInTheDocument()
  await page.getByRole('button', { name: '播放' }).click()
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  expect(failed.isDisposed).toBe(true)
})

test('a copy on the phone that cannot be played leaves the video to the network', async () => {
  vi.spyOn(VideoCacheManager.instance, 'getCacheFile').mockResolvedValue('/tmp/video/0.mp4')
  vi.spyOn(VideoCacheManager.instance, 'cache').mockResolvedValue(true)
  vi.mocked(videos.open).mockImplementationOnce((source) => {
    const video = new FakeVideo(source)
    video.initialize = async () => video.emit({ error: 'broken' })
    made.push(video)
    return video
  })
  await show({ isNeedCache: true })
  expect(playersOf(0)).toEqual(playing())
  expect(made[0]).toMatchObject({ source: { kind: 'file' }, isDisposed: true })
})

test('a film is copied while it is watched, never over mobile data, and one that was left leaves nothing', async () => {
  const names = [0, 1, 2, 3].map((at) => `${at}-${crypto.randomUUID()}.mp4`)
  const entities = list(0, 4)
  for (const [at, film] of entities.entries()) film.mp4Path = `${world.address}/files/${names[at]}`
  const hold = () => Promise.all(names.map((name) => world.hold(`/files/${name}`, { body: 'film' })))
  const numbers = (found: string[]) => names.flatMap((name, at) => (found.includes(name) ? [at] : []))
  const asked = async () => numbers((await world.requests()).map(({ path }) => path.replace('/files/', '')))
  const copied = async () =>
    numbers(await localFiles.list(`/tmp/video${new URL(world.address).pathname}/files`))
  const index = async () => (await localFiles.read('/tmp/video/video_cache.dat')).text()
  const glances: (() => void)[] = []
  vi.spyOn(FutureUtil, 'wait').mockImplementation(() => new Promise((done) => void glances.push(done)))
  const stay = async () => {
    await vi.waitFor(() => expect(glances).not.toEqual([]))
    for (const end of glances.splice(0)) end()
  }
  const swipeOn = async () => {
    const [before] = playing()
    await swipe(-300)
    await vi.waitFor(() => expect(playing().filter((video) => video !== before)).toHaveLength(1))
  }

  const [letGo] = await hold()
  await show({ entities, isNeedCache: true })
  await swipeOn()
  await stay()
  await vi.waitFor(async () => expect(await asked()).toEqual([1]))
  await swipeOn()
  await stay()
  await vi.waitFor(async () => expect(await asked()).toEqual([1, 2]))
  await letGo()
  await vi.waitFor(async () => expect(await copied()).toEqual([2]))

  await hold()
  await swipeOn()
  await stay()
  await vi.waitFor(async () => expect(await asked()).toEqual([1, 2, 3]))
  host.network.set('mobile')
  await vi.waitFor(async () => expect(await index()).not.toContain(names[3]))
  const above = rootNavigator.push(() => null)
  await vi.waitFor(() => expect(playing()).toEqual([]))
  host.network.set('wifi')
  expect(glances).toEqual([])
  await letGo()
  above.close()
  await stay()
  await vi.waitFor(async () => expect(await copied()).toEqual([2, 3]))
})

test('opened by its route, the texts of a link show no page', async () => {
  await openPage('video/detail', { entitis: '[]', position: '0', source: '1' })
  await expect.element(page.getByText('这个页面打不开了')).toBeVisible()
  await openPage('video/detail', { entitis: list(0, 2), position: 1, source: 1 })
  await vi.waitFor(() => expect(playersOf(1)[0]?.value.isPlaying).toBe(true))
})

test('a newcomer is shown the way to the next video until a touch', async () => {
  preferences.remove('_key_guide_type')
  const entities = list(0, 2).map((video) => Object.assign(video, { m3u8Path: video.mp4Path }))
  const hint = page.getByText('上滑加载更多')
  const told = () => reported<Row>('lumaroo_new_user_guide').map(({ action }) => action)
  const pager = await show({ entities })
  await expect.element(hint).toBeVisible()
  pager.close()
  await expect.element(hint).not.toBeInTheDocument()
  const next = openVideoPager({ entities, position: 0 })
  await expect.element(hint).toBeVisible()
  expect(told()).toEqual([1, 1])
  await swipe(-300)
  await expect.element(hint).not.toBeInTheDocument()
  next.close()
  openVideoPager({ entities, position: 0 })
  await vi.waitFor(() => expect(playing()).toHaveLength(1))
  expect(told()).toEqual([1, 1, 6])
})
