import { beforeEach, expect, test, vi } from 'vitest'
import { localFiles } from '#platform'
import { K } from '#resources/lang/K.ts'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { host, startHost, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { PlatformManager } from './PlatformManager.ts'

const channel = 'com.vendra.common.native_call'
const clip = `${world.address}/clips/one.mp4?size=big.er`

beforeEach(async () => {
  startHost('android')
  await world.reset()
})

test('a video is downloaded once and shared under its name', async () => {
  await world.fault('/clips/one.mp4', { body: 'first film' })
  await world.fault('/clips/two.mp4', { body: 'second film' })
  const manager = PlatformManager.get()!
  expect(await manager.sysShareVideo(clip, 42)).toBe(true)
  expect(await manager.sysShareVideo(clip, 42)).toBe(true)
  expect(await world.requests('/clips/one.mp4')).toHaveLength(1)
  const [{ args }] = host.calls(channel, 'shareVideo')
  expect(args).toEqual([expect.stringMatching(/\/cache\/\/42\.mp4$/), 42])

  await manager.sysShareVideo(`${world.address}/clips/two.mp4`, 42)
  const [path] = args as string[]
  expect(await (await localFiles.read(path)).text()).toBe('second film')

  await manager.sysShareVideo(clip, '星港/../晚风')
  expect(host.calls(channel, 'shareVideo').at(-1)?.args).toEqual([
    expect.stringMatching(/\/cache\/\/星港_.._晚风\.mp4$/),
    '星港/../晚风',
  ])
})

test('what could not be downloaded is not shared, and comes whole at the next try', async () => {
  await world.fault('/clips/one.mp4', { body: 'whole' })
  await world.fault('/clips/one.mp4', { status: 404, times: 1 })
  const shared = host.calls(channel, 'shareVideo').length
  const manager = PlatformManager.get()!
  expect(await manager.sysShareVideo(clip, 'late')).toBe(false)
  await told(K.server_error_tip)
  expect(host.calls(channel, 'shareVideo')).toHaveLength(shared)
  expect(await manager.sysShareVideo(clip, 'late')).toBe(true)
})

test('a phone without room is told as one, and shares what is there already', async () => {
  await world.fault('/clips/one.mp4', { body: 'film' })
  const manager = PlatformManager.get()!
  expect(await manager.sysShareVideo(clip, 'kept')).toBe(true)
  await fillPhone()
  expect(await manager.sysShareVideo(clip, 'new')).toBe(false)
  await told(K.storage_full_tip)
  expect(await manager.sysShareVideo(clip, 'kept')).toBe(true)
})

test.each([
  ['android', '/storage/cache'],
  ['ios', '/tmp'],
] as const)('a day after it was shared a video goes with the next share, on %s', async (platform, folder) => {
  startHost(platform)
  await world.fault('/clips/one.mp4', { body: 'film' })
  const manager = PlatformManager.get()!
  const later = (hours: number) => vi.setSystemTime(Date.now() + hours * 3_600_000)
  const here = async () => (await localFiles.list(folder)).filter((name) => /^\d\./.test(name)).sort()
  for (const name of await here()) await localFiles.remove(`${folder}/${name}`)
  await localFiles.write(`${folder}/0.mp4`, 'somebody else’s')
  vi.useFakeTimers({ toFake: ['Date'] })
  await manager.sysShareVideo(clip, 1)
  later(23)
  await manager.sysShareVideo(clip, 2)
  expect(await here()).toEqual(['0.mp4', '1.mp4', '1.mp4.source', '2.mp4', '2.mp4.source'])
  later(2)
  await manager.sysShareVideo(clip, 2)
  expect(await here()).toEqual(['0.mp4', '2.mp4', '2.mp4.source'])
})

test('each platform names QQ and WeChat in its own way', async () => {
  const poster = { type: 'image', image_uri: 'file:///tmp/poster.png' }
  await PlatformManager.get()?.shareExt('WEIXIN', poster)
  expect(host.calls(channel, 'shareExt')[0].args).toEqual(['WEIXIN', poster])

  startHost('ios')
  await PlatformManager.get()?.shareExt('WEIXIN', poster)
  expect(host.calls('com.vendra.quillfern/nativehelper', 'Share')[0].args).toEqual({
    ...poster,
    platform: 'SharePlatform.WEIXIN',
  })
  host.sharing.saveToAlbum = async () => 'saved'
  await expect(PlatformManager.get()?.save2AlbumWithPath('/tmp/poster.png')).rejects.toThrow()
  startHost('windows')
  expect(PlatformManager.get()).toBeNull()
})
