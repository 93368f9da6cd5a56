import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const discoverRoutes: AppRoute[] = [
  { path: '/discover/carefully_chosen', load: plainPage('星港精选') },
]
