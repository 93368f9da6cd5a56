import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const callershowRoutes: AppRoute[] = [
  { path: '/call_show/mine', load: plainPage('我的来电') },
  { path: '/call_show/main', load: plainPage('明星来电') },
]
