import { createRef } from 'react'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import {
  ChangeNotifier,
  connection,
  type Life,
  PullState,
  RefreshController,
  serviceLocator,
} from '#platform'
import { HomePageModelCoin } from './bubbles/HomePageModelCoin.ts'

/** Loads the bubbles and the tasks together. */
export class TaskPageModel extends ChangeNotifier {
  readonly coins = new HomePageModelCoin()
  readonly pull = new PullState()
  readonly refreshController = new RefreshController()
  /** Where rewards fly to. */
  readonly energyBar = createRef<HTMLElement>()
  /** Why the newest load didn't bring all; null when it went well. */
  failure: HttpResult<unknown> | null = null
  readonly #tasks = serviceLocator.get(TaskDataModel)

  start(life: Life): void {
    const report = ReportHolder.taskPage()
    report.showPage()
    life.onEnd(() => report.backPage(this.#tasks.completedTask, this.#tasks.inviteCount))

    // A covered page loads when it is seen again, and leaves the wish to the one above.
    life.onEnd(
      this.#tasks.addListener(() => this.#tasks.needRefreshPage && !life.covered && void this.#load()),
    )
    // The home tab then loads the tasks alone.
    life.onEnd(connection.onChange((kind) => kind !== 'none' && this.failure && void this.#load()))
    life.onCover(() => this.coins.setCovered(true))
    life.onUncover(() => {
      this.coins.setCovered(false)
      void this.#load()
    })
  }

  /** As the fan asks for it. What is there stays after a failure. */
  refresh = async (): Promise<void> => {
    await this.#load()
    if (this.failure && this.#tasks.cards !== null && !this.isDisposed) tellFailure(this.failure)
  }

  override dispose(): void {
    this.coins.dispose()
    super.dispose()
  }

  async #load(): Promise<void> {
    this.#tasks.completeRefreshPage()
    const [hasBubbles, tasks] = await Promise.all([this.coins.loadingCoinInfo(), this.#tasks.update()])
    this.failure = tasks.failed ? tasks : hasBubbles ? null : new HttpResult()
    this.notifyListeners()
  }
}
