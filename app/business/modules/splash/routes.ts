/*
 * Maps the root path to the launch page, whose module is imported only when `load` is called.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const splashRoutes: AppRoute[] = [{ path: '/', load: () => import('./SplashPage.tsx') }]
