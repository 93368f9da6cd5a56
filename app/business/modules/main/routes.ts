import type { RouteEntry } from '#platform'

export const mainRoutes: RouteEntry[] = [{ path: '/home', load: () => import('./MainPage.tsx') }]
