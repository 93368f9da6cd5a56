/** What a task asks the fan to do, as the server numbers it. */
export const TaskType = {
  userLogin: 1,
  setAlarm: 2,
  highlightsTime: 3,
  inviteUser: 4,
  lotteryOnce: 5,
  chatNum: 6,
  topicFavor: 7,
  topicSend: 8,
} as const
export type TaskType = (typeof TaskType)[keyof typeof TaskType]
