/*
 * Maps two paths to web pages, whose modules are imported when their loaders run.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const webpageRoutes: AppRoute[] = [
  { path: '/common/web', load: () => import('./WebViewPage.tsx') },
  { path: '/activity_web_page', load: () => import('./ActivityWebPage.tsx') },
]
