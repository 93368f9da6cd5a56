import { scene, stars, times } from '../../tools/look/portraits.mjs'

// One row for each picture that every star has: its kind, the scene, the width in pixels, and where it differs from
// the star's own sky and landmark. Films begin as `cover` and `call` pictures.
const table = {
  avatar: { kind: 'avatar', width: 240 },
  portrait: { kind: 'portrait', width: 600 },
  video: { kind: 'cover', width: 768 },
  song: { kind: 'cover', width: 768 },
  pier: { kind: 'cover', width: 768 },
  call: { kind: 'call', width: 720, change: (star) => times[callTime[star.id]](star) },
  wallpaper: { kind: 'wallpaper', width: 780 },
  'wallpaper-moon': { kind: 'wallpaper', width: 780, scene: 'moon' },
  'wallpaper-dawn': {
    kind: 'wallpaper',
    width: 780,
    scene: 'wallpaper',
    change: (star) => ({ ...times.dawn(star), shore: dawnShore[star.id] }),
  },
  view: { kind: 'view', width: 780 },
  'view-clouds': { kind: 'view', width: 780, scene: 'sky' },
  banner: { kind: 'banner', width: 750 },
  'banner-evening': { kind: 'banner', width: 750, scene: 'evening' },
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

/** Every picture of every star: file name, kind, SVG, width in pixels. */
export const portraits = stars.flatMap((star) =>
  Object.entries(table).map(([name, { kind, width, scene: drawn = name, change = (same) => same }]) => ({
    name: `${star.id}-${name}`,
    kind,
    star: star.id,
    width,
    svg: scene(change(star), drawn),
  })),
)
