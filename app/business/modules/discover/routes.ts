import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const discoverRoutes: RouteEntry[] = [
  { path: '/discover/carefully_chosen', load: plainPage('星港精选') },
  { path: 'video/detail', load: plainPage('视频'), onlyWithParams: true },
]
