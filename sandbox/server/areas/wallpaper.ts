/*
 * Lists today's and the hot wallpapers and counts clicks, which are kept in world state and added
 * to the catalog's number on reading.
 */
import { formOf, ok, pageOf } from '../answer.ts'
import { hotWallpapers, manyWallpapers, todaysWallpapers, type Wallpaper } from '../catalog/wallpapers.ts'
import type { Area, World } from '../World.ts'

const newClicks = () => new Map<string, number>()

export function wallpaperJson(world: World, { json }: Wallpaper) {
  // Clicks are stored under the text id from the form, so the catalog's id is made a string for
  // the lookup. With 120 in the catalog and 3 clicks, click_num is 123.
  return { ...json, click_num: json.click_num + (world.state(newClicks).get(String(json.id)) ?? 0) }
}

export const wallpaper: Area = (server, world) => {
  const hot = world.isBench ? manyWallpapers : hotWallpapers
  const seen = (each: Wallpaper) => wallpaperJson(world, each)

  server.get('/api/v1/wallpaper/today/list', (c) => ok(c, todaysWallpapers.map(seen)))

  server.get('/api/v1/wallpaper/hot/list', (c) =>
    ok(c, { page: Number(c.req.query('page') ?? 1), list: pageOf(c, hot).map(seen) }),
  )

  server.post('/api/v1/a/wallpaper/add_click', async (c) => {
    const { id } = await formOf(c)
    const clicks = world.state(newClicks)
    clicks.set(id, (clicks.get(id) ?? 0) + 1)
    return ok(c, {})
  })
}
