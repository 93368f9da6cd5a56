import { scene, stars, times } from '../../tools/look/portraits.mjs'

// One row for each picture that every star has: the scene, the width in pixels, and where it differs from
// the star's own sky and landmark. Films begin as the four from `video` to `call`.
const table = {
  avatar: { width: 240 },
  portrait: { width: 600 },
  video: { width: 768 },
  song: { width: 768 },
  pier: { width: 768 },
  call: { width: 720, change: (star) => times[callTime[star.id]](star) },
  wallpaper: { width: 780 },
  'wallpaper-moon': { width: 780, scene: 'moon' },
  'wallpaper-dawn': {
    width: 780,
    scene: 'wallpaper',
    change: (star) => ({ ...times.dawn(star), shore: dawnShore[star.id] }),
  },
  view: { width: 780 },
  'view-clouds': { width: 780, scene: 'sky' },
  banner: { width: 750 },
  'banner-evening': { width: 750, scene: 'evening' },
}
const callTime = {
  lanlan: 'night',
  youqing: 'gold',
  motang: 'night',
  yanzhou: 'night',
  shuoye: 'gold',
  maiyu: 'noon',
}
const dawnShore = {
  lanlan: 'balloons',
  youqing: 'lighthouse',
  motang: 'bridge',
  yanzhou: 'wheel',
  shuoye: 'lighthouse',
  maiyu: 'wheel',
}

/** Every picture of every star: file name, SVG, width in pixels. */
export const portraits = stars.flatMap((star) =>
  Object.entries(table).map(([name, { width, scene: drawn = name, change = (same) => same }]) => ({
    name: `${star.id}-${name}`,
    star: star.id,
    width,
    svg: scene(change(star), drawn),
  })),
)
