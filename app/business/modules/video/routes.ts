import type { AppRoute } from '#common/route/RoutePath.ts'

export const videoRoutes: AppRoute[] = [
  {
    path: 'video/detail',
    load: () => import('./VideoDetailPage.tsx'),
    onlyWithParams: true,
    isDark: true,
  },
]
