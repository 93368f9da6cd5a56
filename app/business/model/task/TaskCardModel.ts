import type { TaskItem } from '#business/bean/task/TaskItem.ts'
import { K } from '#resources/lang/K.ts'
import { TaskType } from './TaskType.ts'

/** Still to be done, done and not yet claimed, claimed as often as it can be. */
export type TaskCompleteState = 'todo' | 'canReward' | 'completed'

/** A task as its card shows it. */
export interface TaskCardModel {
  taskId: number
  taskType: number
  title: string
  progressText: string
  buttonText: string
  /** What the task brings, as "+30". */
  gainText: string
  taskFlag: 'newPeople' | 'common'
  completeState: TaskCompleteState
  rewardType: 'coin' | 'energy'
  rewardCount: number
  /** A rewarded video doubles the reward. */
  canDouble: boolean
  /** The page where the task is done. */
  link: string | null
}

/** `count` is what the fan has done, `route` where the app knows the page better than the server. */
export function toCardModel(item: TaskItem, count: number, route: string | null): TaskCardModel {
  const completeState = stateOf(item, count)
  return {
    taskId: item.taskId!,
    taskType: item.taskType!,
    title: item.title ?? '',
    progressText: progressOf(item, completeState, count),
    buttonText: labelOf(item, completeState),
    gainText: `+${rewardOf(item, completeState)}`,
    taskFlag: item.type === 1 ? 'newPeople' : 'common',
    completeState,
    rewardType: item.rewardType === 'coin' ? 'coin' : 'energy',
    rewardCount: item.rewardNum ?? 0,
    canDouble: item.isDouble === 1,
    link: route ?? item.link,
  }
}

/** How often, or for how many seconds, it wants to be done. */
export const targetOf = ({ num }: TaskItem) => num ?? 1

/** Friends who came and weren't rewarded yet. */
const newFriends = ({ flowCount, flowCountUse }: TaskItem) =>
  Math.max((flowCount ?? 0) - (flowCountUse ?? 0), 0)

function stateOf(item: TaskItem, count: number): TaskCompleteState {
  if (item.taskType === TaskType.inviteUser) return newFriends(item) > 0 ? 'canReward' : 'todo'
  if ((item.completeTimes ?? 0) >= (item.max ?? 1)) return 'completed'
  return count >= targetOf(item) ? 'canReward' : 'todo'
}

function progressOf(item: TaskItem, state: TaskCompleteState, count: number): string {
  if (item.taskType === TaskType.inviteUser) {
    return K.task_item_process_invite.replace('@', String(newFriends(item)))
  }
  const unit = item.taskType === TaskType.highlightsTime ? 60 : 1
  const target = targetOf(item)
  const [done, all] = [state === 'completed' ? target : count, target].map((n) => Math.trunc(n / unit))
  return `${K.task_item_process_complete} ${done}/${all}`
}

function labelOf(item: TaskItem, state: TaskCompleteState): string {
  if (state === 'canReward') return K.task_item_reward_btn
  return (state === 'todo' ? item.buttonBefore : item.buttonAfter) ?? ''
}

/** One claim pays for all new friends. */
function rewardOf(item: TaskItem, state: TaskCompleteState): number {
  const times = item.taskType === TaskType.inviteUser && state === 'canReward' ? newFriends(item) : 1
  return Math.round((item.rewardNum ?? 0) * times * 100) / 100
}
