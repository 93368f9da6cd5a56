import { expect, test, vi } from 'vitest'
import { localFiles } from '#platform'
import { host, startHost, world } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { COSUtils } from './COSUtils.ts'
import { DeviceInfo } from './DeviceInfo.ts'
import { NetWorkUtils } from './NetWorkUtils.ts'
import { ScreenUtil } from './ScreenUtil.ts'

test('describes the device as its platform does', async () => {
  const described = []
  for (const platform of ['android', 'ios', 'mac', 'other'] as const) {
    startHost(platform)
    described.push([
      await DeviceInfo.osVersion(),
      await DeviceInfo.androidVersion(),
      await DeviceInfo.deviceModel(),
    ])
  }
  expect(described).toEqual([
    ['29', 29, 'Android 10 (SDK 29) Gangwan GW-10'],
    ['16.4', -1, 'iOS 16.4 港湾手机 iPhone'],
    ['MAC', -1, 'MAC'],
    ['Unknown', -1, 'Unknown'],
  ])
  await expect(DeviceInfo.manufacturer()).rejects.toThrow()
  startHost('ios')
  await expect(DeviceInfo.manufacturer()).rejects.toThrow()
  startHost('android')
})

test('mobile data is a connection too, and so is one of which the phone can’t tell', async () => {
  host.network.set('mobile')
  expect(await NetWorkUtils.isNetActivity()).toBe(true)
  host.network.set('none')
  expect(await NetWorkUtils.isNetActivity()).toBe(false)
  for (const kind of [() => Promise.reject(new Error('busy')), () => new Promise<never>(() => {})]) {
    host.connection.kind = kind
    expect(await NetWorkUtils.isNetActivity()).toBe(true)
  }
  startHost('android')
})

test('measures the column, the bars and the real screen', async () => {
  document.documentElement.style.setProperty('--inset-top', '24px')
  const column = document.createElement('div')
  column.style.cssText = 'width: 360px; height: 640px'
  document.body.append(column)
  const answerSize = (size: number[] | null) =>
    host.answer('com.vendra.tools/method', 'getScreenRealSize', () => size)

  answerSize([1080, 2340])
  ScreenUtil.init(column)
  expect(ScreenUtil.dp(44)).toBe(44)
  expect(ScreenUtil.dp(44, { isFitStatusBar: true, isFitBottomBar: true })).toBe(68)
  expect(ScreenUtil.isNormalScreen).toBe(true)
  await expect.poll(() => [ScreenUtil.deviceWidth, ScreenUtil.deviceHeight]).toEqual([1080, 2340])

  column.style.height = '780.5px'
  answerSize([])
  ScreenUtil.init(column)
  expect(ScreenUtil.isNormalScreen).toBe(false)
  const physical = [360 * devicePixelRatio, Math.trunc(780.5 * devicePixelRatio)]
  await expect.poll(() => [ScreenUtil.deviceWidth, ScreenUtil.deviceHeight]).toEqual(physical)
  document.documentElement.style.removeProperty('--inset-top')
})

test('measures anew when a start on its side is over, not for a film or a keyboard', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const column = document.createElement('div')
  document.body.append(column)
  const resize = async (width: number, height: number) => {
    Object.assign(column.style, { width: `${width}px`, height: `${height}px` })
    // Browsers tell of a new size at the end of a frame.
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
    vi.advanceTimersByTime(1000)
    return [ScreenUtil.width, ScreenUtil.height]
  }
  await resize(780, 360)
  ScreenUtil.init(column)
  ScreenUtil.follow(column)
  expect(await resize(360, 780)).toEqual([360, 780])
  expect(await resize(780, 360)).toEqual([360, 780])
  expect(await resize(360, 500)).toEqual([360, 780])
  expect(await resize(320, 500)).toEqual([320, 500])
  expect(await resize(320, 640)).toEqual([320, 640])
  column.remove()
})

test('a text wraps only where it must', () => {
  const style = { fontSize: 20, lineHeight: 1.5 }
  const line = ScreenUtil.getTextSize('晚风吹过星港', style)
  expect(line).toEqual({ width: 120, height: 30 })
  expect(ScreenUtil.getTextSize('晚风吹过星港', style, { maxWidth: 65 })).toEqual({ width: 60, height: 60 })
  expect(ScreenUtil.getTextSize('晚风\n吹过星港', style)).toEqual({ width: 80, height: 60 })
})

test('uploads with the app settings and tells success from each platform’s answer', async () => {
  await localFiles.write('/tmp/face.jpg', 'face')
  const upload = () => COSUtils.upload('id', 'key', 'token', 1700000000, '/post/face.jpg', '/tmp/face.jpg')
  expect(await upload()).toBe(true)
  expect(host.calls('cos_plugin')[0].args).toEqual({
    region: 'ap-beijing',
    appid: settings.cosAppId,
    bucket: settings.cosBucket,
    secretId: 'id',
    secretKey: 'key',
    expiredTime: 1700000000,
    sessionToken: 'token',
    cosPath: '/post/face.jpg',
    localPath: '/tmp/face.jpg',
  })
  expect(await (await fetch(`${world.address}/objects/post/face.jpg`)).text()).toBe('face')

  const cases = [
    ['android', { cosPath: null }, false],
    ['android', {}, false],
    ['android', null, false],
    ['android', 'onSuccess', false],
    ['ios', 'onSuccess', true],
    ['ios', 'onFail', false],
    ['ios', null, false],
  ] as const
  for (const [platform, answer, success] of cases) {
    startHost(platform).answer('cos_plugin', 'TencentCos.uploadFile', () => answer)
    expect(await upload(), `${platform} ${JSON.stringify(answer)}`).toBe(success)
  }
  startHost('android').answer('cos_plugin', 'TencentCos.uploadFile', () => {
    throw new Error('no route')
  })
  await expect(upload()).rejects.toThrow('no route')

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  startHost('android').answer('cos_plugin', 'TencentCos.uploadFile', () => new Promise(() => {}))
  const unanswered = upload()
  vi.advanceTimersByTime(60_000)
  expect(await unanswered).toBe(false)
})
