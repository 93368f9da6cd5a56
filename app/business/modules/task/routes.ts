import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const taskRoutes: RouteEntry[] = [{ path: '/task_page/main', load: plainPage('任务中心') }]
