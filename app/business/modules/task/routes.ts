import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const taskRoutes: AppRoute[] = [{ path: '/task_page/main', load: plainPage('任务中心') }]
