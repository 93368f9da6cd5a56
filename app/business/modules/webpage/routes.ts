import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const webpageRoutes: RouteEntry[] = [
  { path: '/common/web', load: () => import('./WebViewPage.tsx') },
  { path: '/activity_web_page', load: plainPage('活动') },
]
