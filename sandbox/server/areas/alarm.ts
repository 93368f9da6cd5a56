/*
 * Serves alarms by star, by recommendation and by owner, and takes unlocks and play counts. The
 * catalog stays unchanged; what varies lives in a set of owned alarms for each fan and one map of
 * added plays for the whole world. Answers that contain alarms pass through alarmJson, which adds
 * the map to the catalog's count, so a reported play shows in the next answer.
 */
import { formOf, ok, pageOf, refuse } from '../answer.ts'
import { type Alarm, alarms, ownedAlarms, recommendedAlarms } from '../catalog/alarms.ts'
import { hasPast } from '../catalog/newcomer.ts'
import { pay } from '../catalog/price.ts'
import { albumOf, stars } from '../catalog/stars.ts'
import type { Area, Fan, World } from '../World.ts'

const noAssets = () => new Set<Alarm>()
/**
 * A copy, because an unlock adds to this set and ownedAlarms serves every fan with a past.
 */
const someAssets = () => new Set(ownedAlarms)
const assetsOf = (fan: Fan) => fan.state(hasPast(fan) ? someAssets : noAssets)
const newPlays = () => new Map<Alarm, number>()

export function alarmJson(world: World, alarm: Alarm) {
  // 100 plays in the catalog and 3 in the map are sent as 103.
  const plays = world.state(newPlays).get(alarm) ?? 0
  return { ...alarm.json, play_num: alarm.json.play_num + plays }
}

const alarmOf = (id: string) => alarms.find(({ json }) => String(json.id) === id)

export const alarm: Area = (server, world) => {
  server.get('/api/v1/star/list', (c) => {
    const albums = stars.map(albumOf)
    const chosen =
      c.req.query('is_tab_index') === '1' ? albums.filter((album) => album.is_index === 1) : albums
    return ok(c, { list: pageOf(c, chosen) })
  })

  server.get('/api/v1/star/detail', (c) => {
    const star = stars.find(({ id }) => String(id) === c.req.query('id'))
    if (!star) return refuse(c, 100002, '没有找到这位明星')
    const own = alarms.filter(({ starId }) => starId === star.id)
    return ok(c, { ...albumOf(star), alarms: pageOf(c, own).map((each) => alarmJson(world, each)) })
  })

  server.get('/api/v1/alarm/recommend', (c) =>
    ok(c, { list: pageOf(c, recommendedAlarms).map((each) => alarmJson(world, each)) }),
  )

  server.get('/api/v1/a/user/my_unlock_alarms', (c) => {
    const fan = world.fan(c)
    const owned = [...assetsOf(fan)].filter(
      ({ price }) => c.req.query('is_pay_unlock') !== '2' || price !== 'ad',
    )
    // A Set keeps the order of insertion, so the latest unlock comes first. The list reversed here
    // is a copy, not the set.
    const list = pageOf(c, owned.reverse()).map((each) => ({
      user_id: fan.id,
      detail_back: each.json.detail_back,
      alarm_info: alarmJson(world, each),
    }))
    return ok(c, { list })
  })

  server.post('/api/v1/a/alarm/unlock', async (c) => {
    const wanted = alarmOf((await formOf(c)).id)
    if (!wanted) return refuse(c, 100002, '这个闹铃已经下架了')
    const fan = world.fan(c)
    const owned = assetsOf(fan)
    // Ownership is tested before pay, so unlocking the same alarm again succeeds without a second
    // charge.
    if (!owned.has(wanted) && !pay(fan, wanted.price)) return refuse(c, 801, '余额不足')
    owned.add(wanted)
    return ok(c)
  })

  server.post('/api/v1/alarm/add_play_num', async (c) => {
    const played = alarmOf((await formOf(c)).id)
    const plays = world.state(newPlays)
    if (played) plays.set(played, (plays.get(played) ?? 0) + 1)
    return ok(c)
  })
}
