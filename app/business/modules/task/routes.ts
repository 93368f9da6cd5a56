/*
 * Maps the task page's path to its module, which is imported when load is called.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const taskRoutes: AppRoute[] = [{ path: '/task_page/main', load: () => import('./TaskPage.tsx') }]
