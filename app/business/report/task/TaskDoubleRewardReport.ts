/*
 * Sends one row for each step of doubling a task's reward. `#report` merges the `task` of the
 * parent class with the action, so the task has to be set before the first row. Only `rewardFail`
 * gives a `fail_reason`; other rows keep 0.
 */
import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { TaskReport } from './TaskReport.ts'

const TaskDoubleRewardTracer = reportTable('lumaroo_task_double', {
  task_id: '0',
  task_title: '0',
  task_coin: 0,
  fail_reason: 0,
  action: integer,
})

type Values = ValuesOf<typeof TaskDoubleRewardTracer>

export class TaskDoubleRewardReport extends TaskReport {
  showPage(): void {
    this.#report({ action: 1 })
  }

  clickAd(): void {
    this.#report({ action: 2 })
  }

  adCompleted(): void {
    this.#report({ action: 3 })
  }

  rewardSuccess(): void {
    this.#report({ action: 4 })
  }

  /** The reason is the server's code. */
  rewardFail(reason: number | null): void {
    this.#report({ action: 5, fail_reason: reason })
  }

  #report(values: Values): void {
    new TaskDoubleRewardTracer({ ...this.task, ...values }).report()
  }
}
