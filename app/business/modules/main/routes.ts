/*
 * Maps '/home' to the main page, imported when `load` is called.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const mainRoutes: AppRoute[] = [{ path: '/home', load: () => import('./MainPage.tsx') }]
