import { beforeEach, expect, test, vi } from 'vitest'
import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type RouteEntry, rootNavigator } from '#platform'
import { K } from '#resources/lang/K.ts'
import { host, openPage, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { BannerToPage } from './BannerToPage.ts'

const open = vi.spyOn(RouteManager.instance, 'open')
const opened = () => open.mock.calls.map(([entry, params]) => [(entry as RouteEntry).path, params])
const tap = (type: string, link: string, onToModule?: (link: string) => void) =>
  BannerToPage.toPage(new HomeBannerV1({ type, link, title: '放灯节' }), { onToModule })

beforeEach(async () => {
  await openPage('/task_page/main')
  rootNavigator.popToFirst()
  open.mockClear()
  host.traffic.length = 0
})

test.for([
  ['jumpmodule', '/goods_page/detail?id=12', '/goods_page/detail', { id: '12' }],
  ['jumpmodule', '/call_show/main', '/call_show/main', {}],
  ['jumpmodule', 'starinfo/main', 'starinfo/main', {}],
  [
    'activity',
    'https://example.com/lamps',
    '/activity_web_page',
    { url: 'https://example.com/lamps', title: '放灯节', listener: null },
  ],
] as const)('%s %s opens its page', async ([type, link, path, params]) => {
  const onToModule = vi.fn()
  await tap(type, link, onToModule)
  expect(opened()).toEqual([[path, params]])
  expect(onToModule.mock.calls).toEqual(type === 'jumpmodule' ? [[link]] : [])
})

test.for([
  ['jumpmodule', '/home', null],
  ['jumpmodule', 'video/detail?entitis=1', '这个页面打不开了'],
  ['jumpmodule', 'video/detail', '这个页面打不开了'],
  ['jumpmodule', '/nowhere', '这个页面打不开了'],
  ['jumpmodule', 'http://[', '这个页面打不开了'],
  ['Video', '3001', null],
] as const)('%s %s opens nothing', async ([type, link, words]) => {
  const toast = vi.spyOn(KToast, 'show')
  await tap(type, link)
  expect(opened()).toEqual([])
  expect(toast.mock.calls).toEqual(words === null ? [] : [[words]])
})

test('only safe web addresses are opened, and the fan hears of the others', async () => {
  await tap('h5', 'https://example.com/reading')
  for (const type of ['activity', 'h5']) {
    await tap(type, 'http://example.com/reading')
    await told(K.server_error_tip)
  }
  expect(host.calls('links', 'open').map(({ args }) => args)).toEqual(['https://example.com/reading'])
  expect(opened()).toEqual([])
})

test('a video that can’t be had is no silent tap', async () => {
  await tap('video', 'unknown')
  await told(K.server_error_tip)
  expect(opened()).toEqual([])
})

test('a video goes on with the tidbits, however often it is tapped', async () => {
  await Promise.all([tap('video', '3003'), tap('video', '3003')])
  expect(opened()).toHaveLength(1)
  const [[path, params]] = opened() as [[string, Record<string, unknown>]]
  expect([path, params.position, params.source]).toEqual(['video/detail', 0, 1])

  const next = params.nextpageloader as () => Promise<VideoItemBean[]>
  const ids = (await next()).map(({ videoId }) => videoId)
  expect([ids[0], new Set(ids).size]).toEqual(['3003', ids.length])
  expect(ids.length).toBeGreaterThan(3)
  await next()
  const pages = (await world.requests('/api/v1/a/tidbits/list')).map(
    ({ query }) => Object.fromEntries(query).page,
  )
  expect(pages).toEqual(['1', '2'])
})
