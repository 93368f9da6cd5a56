import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ChangeNotifier, type VideoController } from '#platform'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import type { CoveredPlayer } from '../options.ts'
import { PlayMode } from '../PlayMode.ts'
import { VideoControlModel } from '../VideoControlModel.ts'
import { FullScreenCoverState } from './FullScreenCoverState.ts'

class Player extends ChangeNotifier implements CoveredPlayer {
  readonly itemBean = new VideoItemBean()
  readonly mode = PlayMode.SupportFullScreen
  readonly controlModel = new VideoControlModel([this.itemBean], 0, this.mode)
  readonly page = null
  controller: VideoController | null = null
  tryAgain() {}
}

const video = new FakeVideo()
const player = new Player()
let cover: FullScreenCoverState

/** Begins anew, turned or not, with a video that plays or is paused. */
function watch(isFull: boolean, isPlaying: boolean): void {
  if (player.controlModel.isFullScreen !== isFull) player.controlModel.turnScreen()
  video.emit({ duration: 60_000, isPlaying: !isPlaying })
  cover = new FullScreenCoverState(player)
  cover.start()
  video.emit({ isPlaying })
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  player.controller = video
})

afterEach(() => cover.dispose())

test('turned, the cover of a playing video hides after five seconds, however often it is asked', () => {
  watch(true, true)
  vi.advanceTimersByTime(3000)
  video.emit({ isPlaying: true })
  expect(cover.coverVisible).toBe(true)
  vi.advanceTimersByTime(2000)
  expect(cover.coverVisible).toBe(false)
})

test('turned, it hides after five seconds also where the video plays already as it comes', () => {
  watch(true, true)
  cover.dispose()
  cover = new FullScreenCoverState(player)
  cover.start()
  expect(cover.coverVisible).toBe(true)
  vi.advanceTimersByTime(5000)
  expect(cover.coverVisible).toBe(false)
})

test('turned, a tap hides it and the next one shows it for five seconds more; the video plays on', () => {
  watch(true, true)
  vi.advanceTimersByTime(4000)
  cover.onClickDisplayArea()
  expect(cover.coverVisible).toBe(false)
  cover.onClickDisplayArea()
  vi.advanceTimersByTime(4900)
  expect(cover.coverVisible).toBe(true)
  vi.advanceTimersByTime(100)
  expect(cover.coverVisible).toBe(false)
  expect(video.calls).toEqual([])
})

test('turned and paused, it stays, whatever is tapped, until the video plays', () => {
  watch(true, false)
  cover.onClickDisplayArea()
  vi.advanceTimersByTime(60_000)
  expect(cover.coverVisible).toBe(true)
  cover.playOrStop()
  vi.advanceTimersByTime(5000)
  expect(cover.coverVisible).toBe(false)
  video.calls.length = 0
})

test.each([
  ['playing', true],
  ['paused', false],
])('turned back, a %s video shows its large button only while paused', (_, isPlaying) => {
  watch(true, isPlaying)
  cover.onClickBack()
  expect(cover.isFullScreen()).toBe(false)
  expect(cover.coverVisible).toBe(!isPlaying)
  vi.advanceTimersByTime(10_000)
  expect(cover.coverVisible).toBe(!isPlaying)
})
