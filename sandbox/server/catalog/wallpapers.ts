import { stars } from './stars.ts'

/** The pictures of a star's harbour; `exclusive` ones are found nowhere else. */
const pictures = ['wallpaper', 'view', 'wallpaper-night', 'view-dawn']

export const wallpapers = pictures
  .flatMap((picture) => stars.map((star) => ({ star, picture })))
  .map(({ star, picture }, index) => ({
    starId: star.id,
    json: {
      id: index + 1,
      click_num: 320 + ((index * 2237) % 7000),
      cover_thumbnail: `media:${star.key}-${picture}.webp`,
      cover_detail: `media:${star.key}-${picture}.webp`,
      // 0 stands for "found nowhere else".
      tag: index % 5 === 0 ? [star.id, 0] : [star.id],
    },
  }))
export type Wallpaper = (typeof wallpapers)[number]

export const todaysWallpapers = wallpapers.slice(-6)
export const hotWallpapers = wallpapers
