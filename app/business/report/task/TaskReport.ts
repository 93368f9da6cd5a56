/** Reports on the task that the page named last. */
export abstract class TaskReport {
  #id: number | null = null
  #title: string | null = null
  #rewardCount: number | null = null

  setTaskData(taskId: number | null, title: string | null, rewardCount: number | null): void {
    this.#id = taskId
    this.#title = title
    this.#rewardCount = rewardCount
  }

  protected get task() {
    return { task_id: this.#id?.toString(), task_title: this.#title, task_coin: this.#rewardCount }
  }
}
