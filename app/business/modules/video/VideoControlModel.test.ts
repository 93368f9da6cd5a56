import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoDetailReport } from '#business/report/video/VideoDetailReport.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { wakeLock } from '#platform'
import { K } from '#resources/lang/K.ts'
import { host } from '#sandbox/testing.ts'
import { PlayMode } from './PlayMode.ts'
import { VideoControlModel } from './VideoControlModel.ts'

const videos = ['BrandNEW', null].map((label, at) => VideoItemBean.fromJson({ video_id: String(at), label }))
let models: VideoControlModel[] = []

function make(mode: PlayMode = PlayMode.Normal, position = 0): VideoControlModel {
  const model = new VideoControlModel(videos, position, mode, 4, '第一期', '7')
  models.push(model)
  return model
}

beforeEach(() => {
  vi.restoreAllMocks()
  vi.useFakeTimers({ toFake: ['Date'], now: 0 })
})

afterEach(() => {
  for (const model of models) model.dispose()
  models = []
})

test('each row tells the video, the net, and how long the fan stayed since the last one that says so', async () => {
  const row = vi.spyOn(VideoDetailReport, 'reportEx').mockImplementation(() => {})
  const model = make()
  const after = async (seconds: number, action: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000)
    await model.report(action)
    return row.mock.lastCall
  }
  const term = { termId: '7', termName: '第一期' }
  expect(await after(3, 2)).toEqual([2, 2, 2, 4, '0', true, '0', 1, term])
  expect(await after(4, 3)).toEqual([3, 2, 2, 4, '0', true, '7', 1, term])
  model.nextPage()
  host.network.set('mobile')
  expect(await after(4.9, 10)).toEqual([10, 2, 2, 4, '1', false, '4', 2, term])
  host.network.set('wifi')
  model.dispose()
  expect(await after(9, 10)).toEqual([10, 2, 2, 4, '1', false, '0', 1, term])
  row.mockClear()
  await make(PlayMode.CallShow).report(1)
  expect(row).not.toHaveBeenCalled()
})

test('it moves inside its list only, and remembers the last video when the list is gone', () => {
  const model = make(PlayMode.Feed, 1)
  const listener = vi.fn()
  model.addListener(listener)
  model.nextPage()
  expect(listener).not.toHaveBeenCalled()
  model.progress = 0.5
  model.prePage()
  model.prePage()
  expect(listener).toHaveBeenCalledOnce()
  expect(model).toMatchObject({ position: 0, progress: 0, current: videos[0] })
  model.entities = null
  expect(model.current).toBe(videos[1])
})

test('the screen stays awake as long as any of them lives, and the fan hears of the network', async () => {
  const toast = vi.spyOn(KToast, 'show')
  const [first, second] = [make(), make()]
  await vi.waitFor(async () => expect(await wakeLock.isOn()).toBe(true))
  first.dispose()
  first.dispose()
  await new Promise((done) => setTimeout(done, 20))
  expect(await wakeLock.isOn()).toBe(true)
  host.network.set('mobile')
  host.network.set('none')
  host.network.set('wifi')
  expect(toast.mock.calls.flat()).toEqual([K.not_wifi_tips, K.networkError])
  second.dispose()
  await vi.waitFor(async () => expect(await wakeLock.isOn()).toBe(false))
})
