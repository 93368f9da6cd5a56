import type { TaskRequest } from '#business/api/task/TaskRequest.ts'
import type { TaskItem } from '#business/bean/task/TaskItem.ts'
import type { TaskList } from '#business/bean/task/TaskList.ts'
import type { TaskReward } from '#business/bean/task/TaskReward.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { type TaskCardModel, targetOf, toCardModel } from './TaskCardModel.ts'
import type { TaskRecordMgr } from './TaskRecordMgr.ts'
import { TaskType } from './TaskType.ts'
import { taskDefinitions } from './taskDefinitions.ts'

const tag = 'TaskDataModel'

/** The fan's tasks: what the server asks for, with what was done of it on this phone. */
export class TaskDataModel extends ChangeNotifier {
  /** What can be claimed, then what is to do, then what is over. Null until the first list has arrived. */
  cards: readonly TaskCardModel[] | null = null
  /** Another fan has come, or what was asked for had no good answer: the task page has to load anew. */
  needRefreshPage = false
  readonly #records: TaskRecordMgr
  readonly #request: TaskRequest
  #items: readonly TaskItem[] | null = null
  #newest = 0

  constructor(records: TaskRecordMgr, request: TaskRequest) {
    super()
    this.#records = records
    this.#request = request
  }

  start(): void {
    Login.fanChange.addListener(this.#forget)
    this.#records.setObserver((taskType) => {
      LogUtil.info({ tag, msg: `_onTaskChange(), 任务进度改变:${taskType}` })
      this.#rebuild()
    })
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forget)
    this.#records.setObserver(null)
    super.dispose()
  }

  readonly #forget = () => {
    this.cards = null
    this.#items = null
    this.setNeedRefreshPage()
  }

  /** A load that fails changes nothing. */
  async update(): Promise<HttpResult<TaskList>> {
    const load = ++this.#newest
    const result = await this.#request.taskList()
    if (result.failed || result.data === null) {
      LogUtil.error({ tag, msg: `update(), error: ${result.errMsg}` })
      return result.asFailure
    }
    if (load === this.#newest) this.#take(result.data)
    return result
  }

  getReward(taskId: number, isDouble: boolean): Promise<HttpResult<TaskReward>> {
    return this.#request.taskReward(taskId, { isDouble })
  }

  /** True before the first list too. */
  get hasUnCompleted(): boolean {
    return this.cards?.some(({ completeState }) => completeState !== 'completed') ?? true
  }

  get completedTask(): number[] {
    const completed = this.cards?.filter(({ completeState }) => completeState === 'completed') ?? []
    return completed.map(({ taskId }) => taskId)
  }

  /** Friends who came through the fan's invitations. */
  get inviteCount(): number {
    const invitations = this.#items?.filter(({ taskType }) => taskType === TaskType.inviteUser) ?? []
    return invitations.reduce((sum, { flowCount }) => sum + (flowCount ?? 0), 0)
  }

  setNeedRefreshPage(): void {
    this.needRefreshPage = true
    this.notifyListeners()
  }

  completeRefreshPage(): void {
    this.needRefreshPage = false
  }

  #take({ list, timeStamp }: TaskList): void {
    ServerClock.set(timeStamp)
    this.#items = list?.filter((item) => item !== null).filter(canHandle) ?? []
    this.#rebuild()
  }

  #rebuild(): void {
    if (this.#items === null) return
    const missing = this.#missingLogins(this.#items)
    if (missing > 0) {
      // Comes back here through the observer.
      this.#records.addTaskCount(TaskType.userLogin, missing)
      return
    }
    this.cards = this.#items
      .map((item) => toCardModel(item, this.#countOf(item), taskDefinitions[item.taskType!]?.route ?? null))
      .sort((a, b) => placeOf(a) - placeOf(b))
    this.notifyListeners()
  }

  /** Who came with an account has done its task, also when the login was on another day. */
  #missingLogins(items: readonly TaskItem[]): number {
    if (!LoginHelper.isAccountLogin) return 0
    const logins = items.filter(({ taskType }) => taskType === TaskType.userLogin)
    return Math.max(0, ...logins.map((item) => targetOf(item) - this.#countOf(item)))
  }

  #countOf({ taskType, type }: TaskItem): number {
    return this.#records.getTaskCount(taskType!, type)
  }
}

function canHandle({ taskId, taskType, type, rewardType, rewardNum }: TaskItem): boolean {
  const isKnown = taskId !== null && taskType !== null && taskDefinitions[taskType] !== undefined
  const isPaid = (rewardType === 'coin' || rewardType === 'energy') && (rewardNum ?? 0) > 0
  return isKnown && isPaid && type !== null && type >= 1 && type <= 3
}

function placeOf({ completeState, taskFlag }: TaskCardModel): number {
  if (completeState !== 'completed') return completeState === 'canReward' ? 0 : 1
  return taskFlag === 'common' ? 2 : 3
}
