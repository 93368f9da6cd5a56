import { afterEach, expect, test, vi } from 'vitest'
import { localFiles, type VideoSource, type VideoValue } from '#platform'
import { startHost } from '#sandbox/testing.ts'
import { BrowserVideoController } from './BrowserVideoController.ts'

const media = `${location.origin}/~sandbox/media`
const patience = { timeout: 10_000, interval: 20 }
const opened: BrowserVideoController[] = []

function open(source: VideoSource) {
  const video = new BrowserVideoController(source)
  opened.push(video)
  const values: VideoValue[] = []
  video.addListener(() => values.push(video.value))
  return { video, values }
}

async function store(path: string, name: string): Promise<string> {
  await localFiles.write(path, await (await fetch(`${media}/${name}`)).blob())
  return path
}

async function storedList(): Promise<string> {
  const segments = await Promise.all(
    [0, 1, 2, 3].map((each) => store(`/tmp/video/index/${each}.ts`, `lanlan-live-hls/${each}.ts`)),
  )
  const list = segments.flatMap((segment) => ['#EXTINF:2.000000,', segment])
  const head = ['#EXTM3U', '#EXT-X-TARGETDURATION:2', '#EXT-X-PLAYLIST-TYPE:VOD']
  await localFiles.write('/tmp/video/index.m3u8', [...head, ...list, '#EXT-X-ENDLIST'].join('\n'))
  return '/tmp/video/index.m3u8'
}

afterEach(() => {
  startHost('android')
  for (const video of opened.splice(0)) video.dispose()
})

test.each<[string, () => Promise<VideoSource> | VideoSource]>([
  ['a file of the network', () => ({ kind: 'network', url: `${media}/lanlan-song.mp4` })],
  ['a media list', () => ({ kind: 'network', url: `${media}/lanlan-live-hls/index.m3u8` })],
  ['a stored file', async () => ({ kind: 'file', path: await store('/tmp/video/a.mp4', 'lanlan-song.mp4') })],
  ['a stored media list', async () => ({ kind: 'file', path: await storedList() })],
])('%s loads with one word, plays, seeks, pauses and loops', async (_, source) => {
  const { video, values } = open(await source())
  await video.initialize()
  expect(values).toHaveLength(1)
  const { duration, size } = video.value
  expect(video.value).toMatchObject({ isPlaying: false, isBuffering: false, error: null })
  expect(duration).toBeGreaterThan(5000)
  expect(size!.width / size!.height).toBeCloseTo(video.value.aspectRatio)

  video.setLooping(true)
  await video.play()
  expect(video.value.isPlaying).toBe(true)
  await video.seekTo(duration! - 600)
  const before = values.length
  await vi.waitFor(() => expect(video.value.position).toBeLessThan(1000), patience)
  expect(values.slice(before).every(({ isPlaying }) => isPlaying)).toBe(true)

  await video.pause()
  expect(video.value.isPlaying).toBe(false)
  await video.seekTo(3000)
  expect(video.value.position).toBe(3000)
})

test('a media list that only the phone can fetch plays, and is fetched no longer than it is wanted', async () => {
  const asked: { url: string; range: string | null; signal?: AbortSignal | null }[] = []
  const address = 'https://films.xinggang.example/live'
  const size = (await (await fetch(`${media}/lanlan-live-hls/0.ts`)).blob()).size
  const list = `#EXTM3U\n#EXT-X-TARGETDURATION:2\n#EXTINF:2,\n#EXT-X-BYTERANGE:${size}@0\n0.ts\n#EXTINF:2,\n1.ts\n#EXT-X-ENDLIST`
  startHost('android').fetch = async (url, { headers, signal }) => {
    asked.push({ url: url.replace(address, ''), range: new Headers(headers).get('range'), signal })
    if (url.endsWith('.m3u8')) return new Response(list)
    if (url.endsWith('1.ts')) return new Promise(() => {})
    const { status, body } = await fetch(url.replace(address, `${media}/lanlan-live-hls`), { headers })
    return new Response(body, { status })
  }
  const { video } = open({ kind: 'network', url: `${address}/index.m3u8` })
  await video.initialize()
  expect(video.value).toMatchObject({ error: null, duration: expect.any(Number) })
  await vi.waitFor(() => expect(asked).toHaveLength(3))
  video.dispose()
  expect(asked).toMatchObject([
    { url: '/index.m3u8', range: null },
    { url: '/0.ts', range: `bytes=0-${size - 1}` },
    { url: '/1.ts', range: null, signal: { aborted: true } },
  ])
})

test('at its end a video stands exactly at its duration', async () => {
  const { video, values } = open({ kind: 'network', url: `${media}/lanlan-song.mp4` })
  await video.initialize()
  await video.play()
  await video.seekTo(video.value.duration! - 300)
  await vi.waitFor(() => expect(video.value.isPlaying).toBe(false), patience)
  expect(video.value.position).toBe(video.value.duration)
  expect(values.filter(({ isPlaying }) => !isPlaying)).toHaveLength(2)
})

test.each([
  ['mp4', { kind: 'network', url: `${media}/nothing.mp4` }],
  ['media list', { kind: 'network', url: `${media}/nothing.m3u8` }],
  ['file', { kind: 'file', path: '/tmp/video/nothing.mp4' }],
] as const)('a missing %s tells its error once and throws nothing', async (_, source) => {
  const { video, values } = open(source)
  await video.initialize()
  await video.play()
  await video.seekTo(100)
  expect(values).toHaveLength(1)
  expect(values[0]).toMatchObject({ duration: null, isPlaying: false, error: expect.stringMatching(/./) })
})

test('one that the phone refuses to start says that it stands', async () => {
  const { video, values } = open({ kind: 'network', url: `${media}/lanlan-song.mp4` })
  await video.initialize()
  const refusal = new DOMException('Only a touch may start it.', 'NotAllowedError')
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValue(refusal)
  await video.play()
  play.mockRestore()
  expect(values.map(({ isPlaying }) => isPlaying)).toEqual([false, true, false])
})

test('one that is given up while it loads is quiet and holds nothing', async () => {
  const { video, values } = open({ kind: 'network', url: `${media}/lanlan-live-hls/index.m3u8` })
  const loading = video.initialize()
  video.dispose()
  video.dispose()
  await loading
  await video.play()
  expect(values).toEqual([])
})
