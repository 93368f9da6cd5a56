import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const wallpaperRoutes: AppRoute[] = [
  { path: '/wallapaper/detail', load: plainPage('壁纸'), onlyWithParams: true },
  { path: '/wallpaper/main', load: plainPage('明星壁纸') },
]
