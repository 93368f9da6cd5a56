import { TaskRequest } from '#business/api/task/TaskRequest.ts'
import { serviceLocator } from '#platform'
import { TaskDataModel } from './TaskDataModel.ts'
import { TaskRecordMgr } from './TaskRecordMgr.ts'
import { taskDefinitions } from './taskDefinitions.ts'

/** From here on the app counts what the fan does. */
export class TaskInit {
  static async init(): Promise<void> {
    const records = serviceLocator.get(TaskRecordMgr)
    for (const [taskType, { observe }] of Object.entries(taskDefinitions)) {
      observe((n) => records.addTaskCount(Number(taskType), n))
    }
    serviceLocator.registerSingleton(TaskDataModel, new TaskDataModel(records, new TaskRequest())).start()
    await records.start()
  }
}
