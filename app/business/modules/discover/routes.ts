/*
 * Maps the featured terms path to a page loaded on demand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const discoverRoutes: AppRoute[] = [
  { path: '/discover/carefully_chosen', load: () => import('./terms/DiscoverCarefullyChosenPage.tsx') },
]
