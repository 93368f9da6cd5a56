import { integer, number, record, text } from '#platform'

export class TaskItem extends record({
  taskId: integer,
  /** 1 once for new fans, 2 and 3 every day. */
  type: integer,
  /** What is to be done. */
  taskType: integer,
  title: text,
  /** How often, or for how many seconds. */
  num: integer,
  buttonBefore: text,
  buttonAfter: text,
  /** How often the reward was claimed, and how often it can be. */
  completeTimes: integer,
  max: integer,
  link: text,
  /** Friends who came, and those already rewarded. */
  flowCount: integer,
  flowCountUse: integer,
  rewardType: text,
  rewardNum: number,
  /** 1 when a rewarded video doubles the reward. */
  isDouble: integer,
  startAt: text,
  endAt: text,
  isIos: integer,
  icon: text,
  desc: text,
}) {}
