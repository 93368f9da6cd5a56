/*
 * Ties the path `starinfo/main` to a page imported when `load` runs.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const starInfoRoutes: AppRoute[] = [
  { path: 'starinfo/main', load: () => import('./StarInfoMainPage.tsx') },
]
