import { createRef } from 'react'
import type { TaskList } from '#business/bean/task/TaskList.ts'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { ChangeNotifier, type Life, PullState, RefreshController, serviceLocator } from '#platform'
import { HomePageModelCoin } from './bubbles/HomePageModelCoin.ts'

/** Loads the bubbles and the tasks together. */
export class TaskPageModel extends ChangeNotifier {
  readonly coins = new HomePageModelCoin()
  readonly pull = new PullState()
  readonly refreshController = new RefreshController()
  /** Where rewards fly to. */
  readonly energyBar = createRef<HTMLElement>()
  hasFailed = false
  readonly #tasks = serviceLocator.get(TaskDataModel)

  start(life: Life): void {
    const report = ReportHolder.taskPage()
    report.showPage()
    life.onEnd(() => report.backPage(this.#tasks.completedTask, this.#tasks.inviteCount))

    // The page loads as it opens, so an older wish is fulfilled.
    this.#tasks.completeRefreshPage()
    life.onEnd(this.#tasks.addListener(this.#onTasks))
    life.onCover(() => this.coins.setCovered(true))
    life.onUncover(() => {
      this.coins.setCovered(false)
      void this.#load()
    })
  }

  /** As the fan asks for it. What is there stays after a failure. */
  refresh = async (): Promise<void> => {
    const tasks = await this.#load()
    if (this.hasFailed && this.#tasks.cards !== null && !this.isDisposed) tellFailure(tasks)
  }

  override dispose(): void {
    this.coins.dispose()
    super.dispose()
  }

  readonly #onTasks = () => {
    if (!this.#tasks.needRefreshPage) return
    this.#tasks.completeRefreshPage()
    void this.#load()
  }

  async #load(): Promise<HttpResult<TaskList>> {
    const [hasBubbles, tasks] = await Promise.all([this.coins.loadingCoinInfo(), this.#tasks.update()])
    this.hasFailed = !hasBubbles || tasks.failed
    this.notifyListeners()
    return tasks
  }
}
