/*
 * Puts whole screens together from the catalogs and serves the pages and agreements as HTML. It
 * keeps no state of its own: alarms, videos and wallpapers go through the JSON functions of their
 * own areas, so an alarm carries the same play count here as there. Banner links under /pages/ are
 * turned into addresses with addressOf, and the pages route further down answers that path.
 */
import type { Context } from 'hono'
import { addressOf, ok, pageOf, refuse } from '../answer.ts'
import { alarms, recommendedAlarms } from '../catalog/alarms.ts'
import { customBanners, topBanners, underBanners } from '../catalog/banners.ts'
import { goods } from '../catalog/goods.ts'
import { agreements, pages, showAgreement, showPage } from '../catalog/pages.ts'
import { stars } from '../catalog/stars.ts'
import { callShows, features, terms, tidbits } from '../catalog/videos.ts'
import { hotWallpapers, wallpapers } from '../catalog/wallpapers.ts'
import type { Area } from '../World.ts'
import { alarmJson } from './alarm.ts'
import { callShowJson, videoJson } from './video.ts'
import { wallpaperJson } from './wallpaper.ts'

/** What the home tab, the custom tab and a star's page show. */
export const home: Area = (server, world) => {
  /** An iPhone has no caller shows to sell. */
  const bannersFor = (c: Context, banners: typeof topBanners) =>
    banners
      .filter(({ link }) => link !== '/call_show/main' || c.req.query('os') !== 'ios')
      .map(({ link, ...rest }) => ({
        ...rest,
        link: link.startsWith('/pages/') ? addressOf(c, world, link) : link,
      }))

  server.get('/api/v2/a/home_list', (c) => {
    const fan = world.fan(c)
    // The slices are upper limits, so a shorter catalog just gives a shorter list. For
    // featured_list the limit counts terms, not videos: three terms with 4, 5 and 6 videos give 15
    // entries.
    return ok(c, {
      top_banner: bannersFor(c, topBanners),
      under_banner: bannersFor(c, underBanners),
      alarm_list: recommendedAlarms.slice(0, 6).map((each) => alarmJson(world, each)),
      featured_list: terms
        .slice(0, 3)
        .flatMap(({ videos }) => videos.map((each) => videoJson(world, fan, each))),
      wallpaper_list: hotWallpapers.slice(0, 8).map((each) => wallpaperJson(world, each)),
      tidbits_list: tidbits.slice(0, 6).map((each) => videoJson(world, fan, each)),
    })
  })

  server.get('/api/v2/mall/home', (c) => {
    const size = Number(c.req.query('page_size') ?? 20)
    return ok(c, {
      products: pageOf(c, goods, size),
      star_banner: bannersFor(c, customBanners),
    })
  })

  server.get('/api/v2/idols', (c) => {
    // Both pictures are derived from the star's key, so a new star needs a portrait and a
    // wallpaper named after it.
    const idols = stars.map(({ id, key, name }) => ({
      id,
      name,
      cover_img: `media:${key}-portrait.webp`,
      detail_img: `media:${key}-wallpaper.webp`,
    }))
    return ok(c, { idols })
  })

  server.get('/api/v2/a/idol/detail', (c) => {
    const fan = world.fan(c)
    const star = stars.find(({ id }) => String(id) === c.req.query('idol_id'))
    if (!star) return refuse(c, 100002, '没有找到这位明星')
    // Generic, so that each list keeps its element type for the function that maps it next; all it
    // asks of an element is a starId.
    const own = <T extends { starId: number }>(list: T[]) => list.filter(({ starId }) => starId === star.id)
    return ok(c, {
      alarms: own(alarms).map((each) => alarmJson(world, each)),
      call_shows: own(callShows).map((each) => callShowJson(world, fan, each)),
      feats: own(features).map((each) => videoJson(world, fan, each)),
      tidbits: own(tidbits).map((each) => videoJson(world, fan, each)),
      wallpapers: own(wallpapers).map((each) => wallpaperJson(world, each)),
    })
  })

  server.get('/pages/:name', (c) => {
    // This route sends HTML, so a name without a page gets a bare 404 instead of a JSON refusal.
    const page = pages[c.req.param('name')]
    return page ? c.html(showPage(page)) : c.body(null, 404)
  })

  server.get('/agreements/:name', (c) => {
    const agreement = agreements[c.req.param('name')]
    return agreement ? c.html(showAgreement(agreement)) : c.body(null, 404)
  })
}
