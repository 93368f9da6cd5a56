import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const starInfoRoutes: AppRoute[] = [{ path: 'starinfo/main', load: plainPage('明星主页') }]
