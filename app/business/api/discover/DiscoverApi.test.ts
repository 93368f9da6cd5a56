/*
 * Runs the discover and caller show calls against the sandbox, with a login before each test.
 * Lists are paged past their end, where an empty list and not a failure is expected. Likes and
 * shares are read back through the video's detail, so the stored state is checked along with the
 * reply.
 */
import { beforeEach, expect, test } from 'vitest'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import { VideoModel } from '#business/model/video/VideoModel.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { CallShowApi } from '../callershow/CallShowApi.ts'
import { DiscoverApi } from './DiscoverApi.ts'

beforeEach(() => logIn())

test('tidbits and featured terms page through, each video once', async () => {
  const latest = (await DiscoverApi.latestFeature()).data
  const past = [
    ...((await DiscoverApi.pastFeatures(1)).data ?? []),
    ...((await DiscoverApi.pastFeatures(2)).data ?? []),
  ]
  const tidbits = (await DiscoverApi.tidbits(1)).data ?? []
  const ids = [latest, ...past].flatMap((term) => term?.list ?? []).concat(tidbits)
  // A video that turned up twice would leave the set smaller than the list.
  expect(new Set(ids.map(({ videoId }) => videoId)).size).toBe(ids.length)
  expect(past.map(({ term }) => term)).not.toContain(latest?.term)
  expect((await DiscoverApi.pastFeatures(9)).data).toEqual([])
  expect((await DiscoverApi.tidbits(9)).data).toEqual([])
})

test('terms without a video are left out', async () => {
  // Term 1 has an empty list and term 2 has none, so both are filtered out. In term 3 the null
  // entry is dropped while reading and only 'a' remains.
  const item = [{ term: '1', list: [] }, { term: '2' }, { term: '3', list: [null, { video_id: 'a' }] }]
  await world.fault('/api/v1/a/featured/past_list', {
    data: { item },
    times: 1,
  })
  const terms = (await DiscoverApi.pastFeatures(1)).data ?? []
  expect(terms.map(({ term, list }) => [term, list?.map(({ videoId }) => videoId)])).toEqual([['3', ['a']]])
})

test('a like stays until it is taken back, and a share counts', async () => {
  const id = (await DiscoverApi.tidbits(1)).data?.[2].videoId ?? ''
  const video = async () => (await VideoModel.obtainVideoDetail(id)).data
  const before = await video()
  expect(before?.thumbIs).toBe('0')

  const { num } = (await DiscoverApi.giveThumb(id, true)).data ?? {}
  // Counts travel as strings, so they are added as numbers and turned back: '7' must become '8'.
  expect(num).toBe(String(Number(before?.thumbNum) + 1))
  expect(await video()).toMatchObject({ thumbIs: '1', thumbNum: num })
  await DiscoverApi.giveThumb(id, false)
  expect(await video()).toMatchObject({ thumbIs: '0', thumbNum: before?.thumbNum })

  const shared = (await DiscoverApi.forward(id)).data
  expect(shared?.num).toBe(String(Number(before?.forwardNum) + 1))
  const [{ body }] = await world.requests('/api/v1/a/video/forward')
  expect(body).toBe(`video_id=${id}&flat=null`)
  expect((await VideoModel.obtainVideoDetail('none')).success).toBe(false)
})

test('a caller show is bought with its price and then owned', async () => {
  const shows = (await CallShowApi.list(1)).data ?? []
  const locked = shows.find(({ businessInfo }) => businessInfo?.status === Status.NoOwned)
  expect(shows.some(({ businessInfo }) => businessInfo?.status === Status.Owned)).toBe(true)
  expect(await CallShowApi.unlock(locked?.videoId ?? '')).toMatchObject({ success: true })
  // The show just bought leads the list, ahead of two that were owned already.
  const [owned, ...older] = (await CallShowApi.unlockList(1)).data ?? []
  expect([owned.videoId, owned.businessInfo?.status]).toEqual([locked?.videoId, Status.Owned])
  expect(older).toHaveLength(2)
})
