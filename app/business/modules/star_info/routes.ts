import { plainPage } from '#business/base/plainPage.ts'
import type { RouteEntry } from '#platform'

export const starInfoRoutes: RouteEntry[] = [{ path: 'starinfo/main', load: plainPage('明星主页') }]
