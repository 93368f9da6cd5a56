import type { RouteEntry } from '#platform'

export const splashRoutes: RouteEntry[] = [{ path: '/', load: () => import('./SplashPage.tsx') }]
