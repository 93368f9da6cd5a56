import { TaskList } from '#business/bean/task/TaskList.ts'
import { TaskReward } from '#business/bean/task/TaskReward.ts'
import { http } from '#common/http/HttpRequest.ts'

export class TaskRequest {
  taskList() {
    return http.get('/api/v1/a/task/list', TaskList)
  }

  /** `isDouble` claims the second reward, after a rewarded video. */
  taskReward(taskId: number, { isDouble = false } = {}) {
    const form = { task_id: taskId, is_double: isDouble ? '1' : '0' }
    return http.post('/api/v1/u/task/reward', TaskReward, form, { noRepeatRequest: true })
  }
}
