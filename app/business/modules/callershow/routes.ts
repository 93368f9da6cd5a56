import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const callershowRoutes: RouteEntry[] = [
  { path: '/call_show/mine', load: plainPage('我的来电') },
  { path: '/call_show/main', load: plainPage('明星来电') },
]
