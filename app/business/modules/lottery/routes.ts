/*
 * Maps the lottery's path to a page imported on demand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const lotteryRoutes: AppRoute[] = [
  { path: '/lottery/main', load: () => import('./LotteryMainPage.tsx') },
]
