import { beforeEach, expect, test, vi } from 'vitest'
import { localFiles, videos } from '#platform'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { world } from '#sandbox/testing.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { CacheType, VideoCacheManager } from './VideoCacheManager.ts'

const folder = '/tmp/video'
const files = new URL(`${world.address}/files/`)
const url = (name: string) => new URL(name, files).href
const pathOf = (address: string) => folder + new URL(address).pathname
const serve = (name: string, body: string) => world.fault(`/files/${name}`, { body })
const textAt = async (path: string) => (await localFiles.read(path)).text()
const gets = async (name: string) =>
  (await world.requests(`/files/${name}`)).filter(({ method }) => method === 'GET').length

/** The app after a restart. */
const restarted = () => new VideoCacheManager()
let cache = restarted()

async function writeIndex(temp: string[], permanent: string[] = []): Promise<void> {
  const entries = (urls: string[], type: number) => urls.map((each) => JSON.stringify({ url: each, type }))
  await localFiles.write(
    `${folder}/video_cache.dat`,
    JSON.stringify({ temp: entries(temp, 1), permanent: entries(permanent, 2) }),
  )
}

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  await world.reset({ all: true })
  await localFiles.remove(folder)
  cache = restarted()
})

test('a cached video plays from the phone, in its own list and as long as its file is there', async () => {
  await serve('a.mp4', 'video')
  const video = url('a.mp4?from=港')
  expect(await cache.getCacheFile(video)).toBe(video)
  expect(await Promise.all([cache.cache(video), cache.cache(video)])).toEqual([true, true])
  expect(await gets('a.mp4')).toBe(1)

  expect(await restarted().getCacheFile(video)).toBe(pathOf(video))
  expect(await cache.getCacheFile(video, { cacheType: CacheType.permanent })).toBe(video)
  expect(await textAt(`${folder}/video_cache.dat`)).toBe(
    JSON.stringify({ temp: [JSON.stringify({ url: video, type: 1 })], permanent: [] }),
  )
  await localFiles.remove(pathOf(video))
  expect(await cache.getCacheFile(video)).toBe(video)
})

test('a full list gives up its oldest video, but no file that another address plays from', async () => {
  const old = Array.from({ length: 30 }, (_, at) => url(`${at}.mp4`))
  await writeIndex(old, [`${old[1]}?splash`])
  for (const each of old) await localFiles.write(pathOf(each), 'video')
  for (const name of ['3.mp4', 'new.mp4', 'newer.mp4']) await serve(name, 'video')

  await cache.cache(old[3]!)
  expect(await cache.getCacheFile(old[0]!)).toBe(pathOf(old[0]!))
  await cache.cache(url('new.mp4'))
  await cache.cache(url('newer.mp4'))
  const after = restarted()
  expect(await after.getCacheFile(old[0]!)).toBe(old[0])
  expect(await after.getCacheFile(old[1]!)).toBe(old[1])
  expect(await after.getCacheFile(old[2]!)).toBe(pathOf(old[2]!))
  expect(await after.getCacheFile(url('newer.mp4'))).toBe(pathOf(url('newer.mp4')))
  expect(await after.getCacheFile(`${old[1]}?splash`, { cacheType: 2 })).toBe(pathOf(old[1]!))
  expect(await localFiles.stat(pathOf(old[0]!))).toBeNull()
})

test('a download ends with the last who wants it, leaves nothing, and takes no older video’s place', async () => {
  const old = Array.from({ length: 30 }, (_, at) => url(`${at}.mp4`))
  await writeIndex(old)
  for (const each of old) await localFiles.write(pathOf(each), 'video')
  const before = await textAt(`${folder}/video_cache.dat`)
  const list = url('v/index.m3u8')
  await serve('v/index.m3u8', '#EXTM3U\n1.ts\n2.ts\n')
  await serve('v/1.ts', 'first')
  const letGo = await world.hold('/files/v/2.ts', { body: 'second' })

  const fans = [new AbortController(), new AbortController()]
  const copies = fans.map(({ signal }) => cache.cache(list, { signal }))
  const ended = Promise.allSettled(copies)
  await vi.waitFor(async () => expect(await gets('v/2.ts')).toBe(1))
  expect(await textAt(`${folder}/video_cache.dat`)).toContain(list)
  fans[0].abort()
  expect(await Promise.race([ended, FutureUtil.wait(300)])).toBeUndefined()
  fans[1].abort()
  expect((await ended).map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(await localFiles.stat(pathOf(list))).toBeNull()
  expect(await localFiles.list(pathOf(url('v/index')))).toEqual([])
  expect(await textAt(`${folder}/video_cache.dat`)).toBe(before)

  const left = new AbortController()
  const broken = cache.cache(list, { signal: left.signal }).catch(() => 'broken off')
  await vi.waitFor(async () => expect(await gets('v/2.ts')).toBe(2))
  left.abort()
  const again = cache.cache(list)
  expect(await broken).toBe('broken off')
  await letGo()
  expect(await again).toBe(true)
  expect(await cache.getCacheFile(list)).toBe(pathOf(list))
  expect(await localFiles.stat(pathOf(old[0]!))).toBeNull()
  expect(await cache.getCacheFile(old[1]!)).toBe(pathOf(old[1]!))
})

test('what can’t be fetched takes no older video’s place', async () => {
  const old = Array.from({ length: 30 }, (_, at) => url(`${at}.mp4`))
  await writeIndex(old)
  for (const each of old) await localFiles.write(pathOf(each), 'video')
  const before = await textAt(`${folder}/video_cache.dat`)
  for (const name of ['lost.mp4', 'v/index.m3u8']) await expect(cache.cache(url(name))).rejects.toThrow('404')
  expect(await textAt(`${folder}/video_cache.dat`)).toBe(before)
  expect(await cache.getCacheFile(old[0]!)).toBe(pathOf(old[0]!))
})

test('a whole copy outlives a visit that ends while the server is asked about it', async () => {
  await serve('a.mp4', 'video')
  await cache.cache(url('a.mp4'))
  await world.hold('/files/a.mp4')
  const left = new AbortController()
  const copy = cache.cache(url('a.mp4'), { signal: left.signal })
  await vi.waitFor(async () => expect(await world.requests('/files/a.mp4')).toHaveLength(2))
  left.abort()
  await expect(copy).rejects.toThrow('abort')
  expect(await cache.getCacheFile(url('a.mp4'))).toBe(pathOf(url('a.mp4')))
})

test('a whole list is never shorter than the server’s: else it would count as broken off at each visit', async () => {
  const served = `#EXTM3U\n${url('v/1.ts')}?sign=${'x'.repeat(200)}\n`
  await serve('v/index.m3u8', served)
  await serve('v/1.ts', 'segment')
  const list = url('v/index.m3u8')
  await cache.cache(list)
  expect(await cache.getCacheFile(list)).toBe(pathOf(list))
  expect((await localFiles.stat(pathOf(list)))?.size).toBe(served.length)
})

test('what an older start has left beside its index goes with the first new video', async () => {
  await serve('new.mp4', 'video')
  const list = url('v/index.m3u8')
  await writeIndex([list], [url('ad.mp4')])
  const kept = [pathOf(list), pathOf(url('v/index/1.ts')), pathOf(url('ad.mp4'))]
  const lost = ['b.mp4', 'v/other.m3u8', 'v/other/1.ts', 'old/c.mp4'].map((name) => pathOf(url(name)))
  for (const path of [...kept, ...lost]) await localFiles.write(path, 'video')
  await cache.cache(url('new.mp4'))
  for (const path of kept) expect(await localFiles.stat(path)).not.toBeNull()
  for (const path of lost) expect(await localFiles.stat(path)).toBeNull()
})

test('a full phone keeps no video, and keeps them again when it has room', async () => {
  await serve('a.mp4', 'video')
  const clear = await fillPhone()
  await expect(cache.cache(url('a.mp4'))).rejects.toThrow()
  expect(await cache.getCacheFile(url('a.mp4'))).toBe(url('a.mp4'))
  await clear()
  expect(await cache.cache(url('a.mp4'))).toBe(true)
  expect(await restarted().getCacheFile(url('a.mp4'))).toBe(pathOf(url('a.mp4')))
})

test('no address leads out of the cache, or to its index', async () => {
  await serve('a.mp4', 'video')
  await cache.cache(url('a.mp4'))
  const index = await textAt(`${folder}/video_cache.dat`)
  const { origin } = files
  for (const address of [
    `${origin}/video_cache.dat`,
    `${origin}/x/%2e%2E/Video_Cache.dat`,
    `${origin}/video_cache.dat/a.mp4`,
    `${origin}/~sandbox/.m3u8`,
    `${origin}/`,
    'file:///tmp/video/a.mp4',
    '/tmp/video/a.mp4',
    '',
  ]) {
    expect(await cache.cache(address)).toBe(false)
    expect(await cache.getCacheFile(address)).toBe(address)
  }
  expect(await textAt(`${folder}/video_cache.dat`)).toBe(index)
  expect(await cache.getCacheFile(url('a.mp4'))).toBe(pathOf(url('a.mp4')))
})

test('the file of one host never plays for another', async () => {
  const other = 'https://other.example/~sandbox/a.mp4'
  await writeIndex([other])
  await localFiles.write(pathOf(other), 'the video of the other host')
  const own = `${files.origin}/~sandbox/a.mp4`
  await cache.cache(own).catch(() => {})
  expect(await cache.getCacheFile(other)).toBe(other)
  expect(await localFiles.stat(pathOf(own))).toBeNull()
})

test('an index that cannot be read is an empty one, and the next video mends it', async () => {
  await serve('a.mp4', 'video')
  for (const garbage of ['', '[]', '{"temp":"a"}', '{"temp":["{\\"type\\":1}"]}']) {
    await localFiles.write(`${folder}/video_cache.dat`, garbage)
    const started = restarted()
    expect(await started.getCacheFile(url('a.mp4'))).toBe(url('a.mp4'))
    await started.cache(url('a.mp4'))
    expect(await restarted().getCacheFile(url('a.mp4'))).toBe(pathOf(url('a.mp4')))
  }
})

test('a list plays its own segments from the phone, wherever the server has them', async () => {
  const list = url('v/index.m3u8?sign=港')
  await serve(
    'v/index.m3u8',
    ['#EXTM3U', '# part.ts', 'a/1.ts?key=x', url('b/1.ts'), '1.ts', 'a/1.ts?key=x', '#EXT-X-ENDLIST'].join(
      '\r\n',
    ),
  )
  await serve('v/a/1.ts', 'first')
  await serve('b/1.ts', 'second')
  await serve('v/1.ts', 'third')
  /** What a player gets that reads the list on the phone. */
  const played = async () => {
    const path = await cache.getCacheFile(list)
    if (path === list) return null
    const lines = (await textAt(path)).trim().split('\n')
    return Promise.all(lines.map((line) => (line.startsWith('#') ? line : textAt(line))))
  }

  await world.fault('/files/v/1.ts', { status: 202, times: 1 })
  await world.fault('/files/v/1.ts', { status: 404, times: 1 })
  await expect(cache.cache(list)).rejects.toThrow('404')
  expect(await played()).toBeNull()
  expect(await cache.cache(list)).toBe(false)
  const whole = ['#EXTM3U', '# part.ts', 'first', 'second', 'third', 'first', '#EXT-X-ENDLIST']
  expect(await cache.cache(list)).toBe(true)
  expect(await played()).toEqual(whole)

  const segments = pathOf(list).replace('.m3u8', '')
  await localFiles.remove(`${segments}/1.ts`)
  expect(await played()).toBeNull()
  await cache.cache(list)
  expect(await played()).toEqual(whole)
})

test('a list of relative addresses that are not on the phone plays from the server', async () => {
  await serve('main.m3u8', '#EXTM3U\nlow.m3u8\n')
  await serve('locked.m3u8', '#EXT-X-KEY:METHOD=AES-128,URI="key"\n1.ts')
  await serve('1.ts', 'segment')
  for (const list of [url('main.m3u8'), url('locked.m3u8')]) {
    expect(await cache.cache(list)).toBe(true)
    expect(await cache.getCacheFile(list)).toBe(list)
  }
})

test('a stored list plays from the phone as a whole', async () => {
  const list = `${location.origin}/~sandbox/media/lanlan-live-hls/index.m3u8`
  expect(await cache.cache(list)).toBe(true)
  const asked = vi.spyOn(window, 'fetch')
  expect(await cache.cache(list)).toBe(true)
  expect(asked.mock.calls.map(([, init]) => init?.method)).toEqual(['HEAD'])
  asked.mockRestore()

  const video = videos.open({ kind: 'file', path: await cache.getCacheFile(list) })
  await video.initialize()
  await video.seekTo(7000)
  expect(video.value).toMatchObject({ error: null, duration: expect.closeTo(8000, -3), position: 7000 })
  video.dispose()
})
