import type { AppRoute } from '#common/route/RoutePath.ts'

export const wallpaperRoutes: AppRoute[] = [
  {
    path: '/wallapaper/detail',
    load: () => import('./detail/WallpaperDetailPage.tsx'),
    onlyWithParams: true,
  },
  { path: '/wallpaper/main', load: () => import('./main/WallpaperMain.tsx') },
]
