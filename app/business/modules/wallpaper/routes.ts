import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const wallpaperRoutes: RouteEntry[] = [
  { path: '/wallapaper/detail', load: plainPage('壁纸') },
  { path: '/wallpaper/main', load: plainPage('明星壁纸') },
]
