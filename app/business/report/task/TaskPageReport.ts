import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { TaskReport } from './TaskReport.ts'

const TaskPageTracer = reportTable('lumaroo_tasklist', {
  task_id: '0',
  task_title: '0',
  task_coin: 0,
  task_finished: 9999,
  coin_type: 0,
  ad_result: 0,
  task_finisheddetail: '9999',
  invite: 0,
  coin_gettotal: 0,
  source: integer,
  action: integer,
})

type Values = ValuesOf<typeof TaskPageTracer>

export class TaskPageReport extends TaskReport {
  #source: number | null = null

  /** Where the page is opened from; `toTasks` has the numbers. */
  setSource(source: number): void {
    this.#source = source
  }

  showPage(): void {
    this.#report({ action: 1 })
  }

  clickZesty(): void {
    this.#report({ action: 2 })
  }

  clickZestyBar(): void {
    this.#report({ action: 3 })
  }

  toTargetPage(): void {
    this.#report({ ...this.task, action: 4 })
  }

  clickReward({ taskIsDouble = false } = {}): void {
    this.#report({ ...this.task, action: 5, coin_type: taskIsDouble ? 1 : 2 })
  }

  backPage(completedTaskIds: readonly number[] | null, inviteCount: number | null): void {
    const ids = completedTaskIds ?? []
    const detail = ids.length > 0 ? { task_finisheddetail: ids.join(',') } : {}
    this.#report({ action: 6, task_finished: ids.length, ...detail, invite: inviteCount })
  }

  rewardResult(success: boolean, sumReward: number | null, { taskIsDouble = false } = {}): void {
    this.#report({
      ...this.task,
      action: success ? 7 : 8,
      coin_gettotal: sumReward,
      coin_type: taskIsDouble ? 1 : 2,
    })
  }

  #report(values: Values): void {
    new TaskPageTracer({ source: this.#source, ...values }).report()
  }
}
