import { beforeEach, expect, test } from 'vitest'
import type { BaseModel, BindModelView } from '#business/base/BaseModel.ts'
import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import type { StarRankList } from '#business/bean/star_rank/StarRankList.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { LoginType } from '#login'
import { logIn, world } from '#sandbox/testing.ts'
import { CallShowListModel } from '../callershow/CallShowListModel.ts'
import { CallShowModel } from '../callershow/CallShowModel.ts'
import { StarRankPageModel } from '../star_rank/StarRankPageModel.ts'
import { CarefullyChosenFeedModel } from './CarefullyChosenFeedModel.ts'
import { CarefullyChosenFeedModelFix } from './CarefullyChosenFeedModelFix.ts'
import { CarefullyChosenModel } from './CarefullyChosenModel.ts'
import { type DiscoverMainTabResultBean, DiscoverTabModel } from './DiscoverTabModel.ts'
import { MainCarefullyChosenVideoModel } from './MainCarefullyChosenVideoModel.ts'
import { MainTidbitsModel } from './MainTidbitsModel.ts'
import { WallpaperDisplayQueueModel } from './WallpaperDisplayQueueModel.ts'

const tidbits = '/api/v1/a/tidbits/list'
const past = '/api/v1/a/featured/past_list'
const latest = '/api/v1/a/featured/latest_list'
const wallpapers = '/api/v1/wallpaper/hot/list'
const shows = '/api/v2/a/call_show/list'
const unlocked = '/api/v1/a/call_show/unlock_list'

const videos = (ids: string) => [...ids].map((video_id) => ({ video_id }))
const term = (name: string, ids: string) => ({ term: name, term_name: `第${name}期`, list: videos(ids) })
const seed = (ids: string) => [...ids].map((videoId) => new VideoItemBean({ videoId }))
const idsOf = (list: readonly VideoItemBean[] | null) => list?.map(({ videoId }) => videoId).join('')

/** What the server answers from now on; null is a failure. */
async function serve(answers: Record<string, unknown>): Promise<void> {
  await world.clearFaults()
  for (const [path, data] of Object.entries(answers)) {
    await world.fault(path, data === null ? { status: 500 } : { data })
  }
}

/** Loads one page and answers what the page would see of it. */
async function load<R>(
  make: (view: BindModelView<R>) => BaseModel<R>,
  answers: Record<string, unknown>,
  page = 1,
): Promise<{ outcome: string; result: R | null; next: number }> {
  await serve(answers)
  const outcomes: string[] = []
  let result: R | null = null
  const take = (outcome: string) => (data: R) => {
    outcomes.push(outcome)
    result = data
  }
  const model = make({
    updateWidget: () => {},
    updateRefreshState: ({ noMore, isEmpty }) => {
      if (isEmpty) outcomes.push('empty')
      else if (noMore) outcomes.push('no more')
    },
    onDataLoaded: take('loaded'),
    onLoadedMoreData: take('more'),
    onLoadedFailed: () => outcomes.push('failed'),
  })
  model.page = page
  await model.loadMore()
  return { outcome: outcomes.join(', '), result, next: model.page }
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

test('a pager goes on from what was on screen', async () => {
  const queue = new MainTidbitsModel()
  queue.setFilterData(seed('ABC'))
  const shown = queue.queueData
  await serve({ [tidbits]: { list: videos('BDE') } })
  await Promise.all([queue.load(), queue.load()])
  expect([idsOf(shown), idsOf(queue.currentData)]).toEqual(['ABCDE', 'DE'])

  await serve({ [tidbits]: { list: [] } })
  expect(await queue.nextPage()).toBe(shown)
  await serve({ [tidbits]: { list: ['no video'] } })
  expect(await queue.nextPage()).toMatchObject({ success: false })
  expect([idsOf(shown), idsOf(queue.currentData)]).toEqual(['ABCDE', ''])
  const pages = (await world.requests(tidbits)).map(({ query }) => query[0])
  expect(pages).toEqual([
    ['page', '1'],
    ['page', '2'],
    ['page', '2'],
  ])
})

test('a first page that was on screen already is not the end', async () => {
  const queue = new MainTidbitsModel()
  queue.setFilterData(seed('AB'))
  await serve({ [tidbits]: { list: videos('C') } })
  await world.fault(tidbits, { data: { list: videos('AB') }, times: 1 })
  expect(await queue.nextPage()).toBe(queue.queueData)
  expect(idsOf(queue.queueData)).toBe('ABC')
})

test('the pager of featured videos runs through the terms', async () => {
  const queue = new MainCarefullyChosenVideoModel()
  await serve({ [past]: { item: [term('1', 'AB'), term('2', ''), term('3', 'C')] } })
  await queue.load()
  expect(idsOf(queue.queueData)).toBe('ABC')
})

test('the pager of wallpapers passes over an empty page', async () => {
  const queue = new WallpaperDisplayQueueModel()
  queue.setFilterData([new WallpaperDetail({ id: 1 }), new WallpaperDetail()])
  for (const list of [[{ id: 1 }, null, {}, { id: 2 }], []]) {
    await serve({ [wallpapers]: { list } })
    await queue.load()
  }
  expect(queue.queueData.map(({ id }) => id)).toEqual([1, null, null, 2])
  expect([queue.currentData, queue.pageModel.page]).toEqual([[], 3])
})

test('a server that has no list at the end loses no page', async () => {
  const queue = new WallpaperDisplayQueueModel()
  await serve({ [wallpapers]: { list: null } })
  expect(await queue.nextPage()).toBe(queue.queueData)
  await serve({ [wallpapers]: null })
  expect(await queue.nextPage()).toMatchObject({ success: false })
})

type Feed = CarefullyFeedBean[] | null

const feed = (entries: Feed) =>
  entries?.map(({ termId, videoInfo }) => `${termId}${videoInfo?.videoId}`).join(' ')

test.for([
  ['the first page', 'AB', { item: [term('2', 'BC'), term('3', 'C')] }, 1, 'loaded, no more', '1A 2B 3C', 2],
  ['a failure', 'AB', null, 1, 'failed', undefined, 1],
  ['a later page', 'AB', { item: [term('4', 'AD')] }, 2, 'more', '4A 4D', 3],
  ['a later page that fails', 'AB', null, 2, 'failed', undefined, 2],
] as const)('a feed makes of %s what it can', async ([, shown, answer, page, outcome, entries, next]) => {
  const start = CarefullyFeedBean.covert(seed(shown), { termId: '1', termName: '第1期' })
  const loaded = await load<Feed>(
    (view) => new CarefullyChosenFeedModel(view, start),
    { [past]: answer },
    page,
  )
  expect({ ...loaded, result: feed(loaded.result) }).toEqual({ outcome, result: entries, next })
})

test('a feed of given videos ends with them', async () => {
  const start = CarefullyFeedBean.covert(seed('AB'), { termId: '1', termName: '第1期' })
  const make = (view: BindModelView<Feed>) => new CarefullyChosenFeedModelFix(view, start)
  expect(feed((await load(make, {})).result)).toBe('1A 1B')
  expect((await load(make, {}, 2)).outcome).toBe('no more')
  expect(await world.requests(past)).toHaveLength(0)
})

test('the discover tab needs its featured term', async () => {
  const answers = { [latest]: term('9', 'Z'), [tidbits]: { list: videos('ABCDEFGHIJ') } }
  const model = (view: BindModelView<HttpResult<DiscoverMainTabResultBean>>) => new DiscoverTabModel(view)
  const { outcome, result } = await load(model, answers)
  expect([outcome, result?.data?.featuredTerm?.term, idsOf(result?.data?.tidbitsList ?? null)]).toEqual([
    'loaded',
    '9',
    'ABCDEFGHIJ',
  ])
  expect((await load(model, { ...answers, [latest]: null })).outcome).toBe('failed')
  expect((await load(model, answers, 2)).outcome).toBe('no more')
  const [{ query }] = await world.requests(latest)
  expect(query.map(([key]) => key)).not.toContain('page')
})

test.for([
  [{ list: videos('ABC') }, 'loaded, no more'],
  [{ list: videos('ABCDEFGHIJ') }, 'loaded'],
  [{ list: [] }, 'loaded, empty'],
  [{}, 'failed'],
  [{ list: [null] }, 'failed'],
] as const)('a list of caller shows that answers %j is %s', async ([data, outcome]) => {
  expect((await load((view) => new CallShowListModel(view), { [shows]: data })).outcome).toBe(outcome)
})

test.for([
  [10, 1, 'loaded', 2],
  [3, 1, 'loaded, no more', 2],
  [0, 1, 'loaded, no more', 2],
  [3, 2, 'more', 3],
  [0, 2, 'no more', 2],
] as const)('%i ranking periods on page %i: %s', async ([count, page, outcome, next]) => {
  const items = Array.from({ length: count }, () => ({}))
  const answers = { '/api/v2/pick/lists': { data: items } }
  const periods = await load<HttpResult<StarRankList>>((view) => new StarRankPageModel(view), answers, page)
  expect(periods).toMatchObject({ outcome, next })
})

test('whatever the server says of them, unlocked caller shows are owned, and a guest has none', async () => {
  const mine = () =>
    load<HttpResult<VideoItemBean[] | null>>((view) => new CallShowModel(view), {
      [unlocked]: { list: [{ video_id: 'A', unlock_is: '0', unlock_type: 'coin' }] },
    })
  const { result } = await mine()
  expect(result?.data?.[0]?.businessInfo?.status).toBe('owned')
  await logIn(LoginType.device)
  expect((await mine()).outcome).toBe('loaded, empty')
})

test('likes and shares answer the new number', async () => {
  await serve({ '/api/v1/a/video/give_thumb': { num: '8' } })
  expect((await CarefullyChosenModel.giveThumb('A', true)).data?.num).toBe('8')
  await CarefullyChosenModel.forward('A')
  const bodies = (await world.requests()).map(({ body }) => body)
  expect(bodies.slice(-2)).toEqual(['video_id=A&action=1', 'video_id=A&flat=null'])
})
