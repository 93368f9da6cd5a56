import { chance } from './chance.ts'
import { media } from './media.ts'
import { stars } from './stars.ts'

const pictures = ['wallpaper', 'wallpaper-moon', 'wallpaper-dawn', 'view', 'view-clouds']

/** One of each star in turn. */
export const wallpapers = pictures
  .flatMap((picture) => stars.map((star) => ({ star, file: `${star.key}-${picture}.webp` })))
  .map(({ star, file }, index) => ({
    starId: star.id,
    json: {
      id: index + 1,
      click_num: chance(`clicks ${file}`, 300, 9000),
      cover_thumbnail: media(file),
      cover_detail: media(file),
      // 0 stands for "found nowhere else".
      tag: index % 5 === 0 ? [star.id, 0] : [star.id],
    },
  }))
export type Wallpaper = (typeof wallpapers)[number]

/** Today's are the last that came; all the others are popular. */
export const todaysWallpapers = wallpapers.slice(-6)
export const hotWallpapers = wallpapers.slice(0, -6)

/** As many as a long scroll needs. */
export const manyWallpapers = Array.from({ length: 300 }, (_, index): Wallpaper => {
  const { starId, json } = hotWallpapers[index % hotWallpapers.length]
  return { starId, json: { ...json, id: 1001 + index } }
})
