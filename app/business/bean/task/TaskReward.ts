import { integer, number, record, text } from '#platform'

/** A reward that was claimed. */
export class TaskReward extends record({
  taskId: integer,
  day: text,
  rewardType: text,
  rewardNum: number,
  userId: integer,
}) {}
