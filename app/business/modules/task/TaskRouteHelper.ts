import type { TaskCardModel } from '#business/model/task/TaskCardModel.ts'
import { TaskType } from '#business/model/task/TaskType.ts'
import { DiscoverPart, showDiscover } from '#business/route/mainPageTable.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'

export class TaskRouteHelper {
  /** Leads to where the task is done. */
  static toPage({ taskType, link }: TaskCardModel): void {
    if (taskType === TaskType.highlightsTime) showDiscover(DiscoverPart.video)
    else if (taskType === TaskType.topicFavor) showDiscover(DiscoverPart.square)
    else if (link?.startsWith('http')) RouteToPage.toActivityWegPage(link)
    else RouteManager.instance.jumpByUrl(link, { replace: false })
  }
}
