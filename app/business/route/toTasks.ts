import { ReportHolder } from '#business/report/ReportHolder.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'

/** Where a fan comes from, as the usage rows number it. */
const sources = { home: 1, alarm: 2, callShow: 3, energyGuide: 4, shop: 5, energyVote: 6, game: 7 }

export type TaskSource = keyof typeof sources

/** Opens the task centre; `alarm` and `callShow` are those that cost more energy than there is. */
export function toTasks(source: TaskSource): void {
  ReportHolder.taskPage().setSource(sources[source])
  RouteToPage.toPage('/task_page/main')
}
