import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const starInfoRoutes: RouteEntry[] = [{ path: 'starinfo/main', load: plainPage('明星主页') }]
