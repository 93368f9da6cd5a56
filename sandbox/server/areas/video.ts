/*
 * Serves videos, tidbits, featured terms and call shows, and records likes, shares and unlocks.
 * Likes and shares are kept in world state, apart from the catalog, and added to its numbers when
 * a video is turned into JSON. Unlocked call shows are kept with the fan. Both JSON builders take
 * the fan as well as the video, because the like and unlock flags depend on who asks.
 */
import { formOf, ok, pageOf, refuse } from '../answer.ts'
import { hasPast } from '../catalog/newcomer.ts'
import { pay } from '../catalog/price.ts'
import {
  type CallShow,
  callShows,
  ownedCallShows,
  terms,
  tidbits,
  type Video,
  videos,
} from '../catalog/videos.ts'
import type { Area, Fan, World } from '../World.ts'

/**
 * A set of fans for each video, so a repeated like counts once. Shares are plain counts and grow
 * with each request.
 */
const newLikes = () => new Map<string, Set<Fan>>()
const newShares = () => new Map<string, number>()
const noCallShows = () => new Set<CallShow>()
/**
 * Builds a new set, so that an unlock is added to a fan's own set and leaves the catalog's list
 * alone.
 */
const someCallShows = () => new Set(ownedCallShows)
/**
 * Reading and unlocking both go through here, so they agree on which set the fan has.
 */
const callShowsOf = (fan: Fan) => fan.state(hasPast(fan) ? someCallShows : noCallShows)

/** From ten thousand on the server counts in 万. */
const counted = (count: number) => (count < 10_000 ? String(count) : `${(count / 10_000).toFixed(1)}万`)

/**
 * A new set is stored right away, so that an add or delete by the caller reaches world state.
 */
function likesOf(world: World, id: string): Set<Fan> {
  const all = world.state(newLikes)
  const likes = all.get(id) ?? new Set()
  all.set(id, likes)
  return likes
}

/** A video as this fan sees it. */
export function videoJson(world: World, fan: Fan, { json, likes, shares }: Video) {
  const fans = likesOf(world, json.video_id)
  // The parts are added before they are formatted: 9,999 likes in the catalog and one more make
  // 1.0万, and 12,345 shows as 1.2万.
  return {
    ...json,
    thumb_num: counted(likes + fans.size),
    thumb_is: fans.has(fan) ? '1' : '0',
    forward_num: counted(shares + (world.state(newShares).get(json.video_id) ?? 0)),
  }
}

export function callShowJson(world: World, fan: Fan, show: CallShow) {
  const owned = callShowsOf(fan).has(show)
  // Later fields win, so those of business replace video fields of the same name.
  return { ...videoJson(world, fan, show), ...show.business, unlock_is: owned ? '1' : '0' }
}

export const video: Area = (server, world) => {
  const find = (id: string | undefined) => videos.find(({ json }) => json.video_id === id)
  // Takes videos out of the term and answers them as list, in the form this fan sees.
  const termJson = (fan: Fan, { videos: list, ...term }: (typeof terms)[number]) => ({
    ...term,
    list: list.map((each) => videoJson(world, fan, each)),
  })

  server.get('/api/v1/a/video/details', (c) => {
    const found = find(c.req.query('video_id'))
    return found ? ok(c, videoJson(world, world.fan(c), found)) : refuse(c, 100002, '这个视频已经下架了')
  })

  server.get('/api/v1/a/tidbits/list', (c) => {
    const fan = world.fan(c)
    return ok(c, { list: pageOf(c, tidbits).map((each) => videoJson(world, fan, each)) })
  })

  // The first term counts as the latest, and past_list pages through the rest.
  server.get('/api/v1/a/featured/latest_list', (c) => ok(c, termJson(world.fan(c), terms[0])))

  server.get('/api/v1/a/featured/past_list', (c) => {
    const fan = world.fan(c)
    return ok(c, { item: pageOf(c, terms.slice(1)).map((term) => termJson(fan, term)) })
  })

  server.post('/api/v1/a/video/forward', async (c) => {
    const found = find((await formOf(c)).video_id)
    if (!found) return refuse(c, 100002, '这个视频已经下架了')
    const shares = world.state(newShares)
    shares.set(found.json.video_id, (shares.get(found.json.video_id) ?? 0) + 1)
    // Read after the count was raised, so the answer includes this share.
    return ok(c, { num: videoJson(world, world.fan(c), found).forward_num })
  })

  server.post('/api/v1/a/video/give_thumb', async (c) => {
    const { video_id, action } = await formOf(c)
    const found = find(video_id)
    if (!found) return refuse(c, 100002, '这个视频已经下架了')
    const fan = world.fan(c)
    // An unknown id was refused above, so likesOf makes no set for it here. Any action other than
    // 1 takes the like back.
    if (action === '1') likesOf(world, video_id).add(fan)
    else likesOf(world, video_id).delete(fan)
    return ok(c, { num: videoJson(world, fan, found).thumb_num })
  })

  server.get('/api/v2/a/call_show/list', (c) => {
    const fan = world.fan(c)
    return ok(c, { list: pageOf(c, callShows).map((show) => callShowJson(world, fan, show)) })
  })

  server.get('/api/v1/a/call_show/unlock_list', (c) => {
    const fan = world.fan(c)
    // A set keeps the order of insertion, so the reversed copy shows the last unlocked first.
    const owned = [...callShowsOf(fan)].reverse()
    return ok(c, { list: pageOf(c, owned).map((show) => callShowJson(world, fan, show)) })
  })

  server.post('/api/v1/a/video/unlock', async (c) => {
    const { id } = await formOf(c)
    const show = callShows.find(({ json }) => json.video_id === id)
    if (!show) return refuse(c, 100002, '这个来电秀已经下架了')
    const fan = world.fan(c)
    const owned = callShowsOf(fan)
    // A show the fan already owns is not charged again; the request simply succeeds.
    if (!owned.has(show) && !pay(fan, show.price)) return refuse(c, 801, '余额不足')
    owned.add(show)
    return ok(c)
  })
}
