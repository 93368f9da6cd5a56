/*
 * Feeds task lists through the sandbox server into a TaskDataModel and reads the cards that come
 * out. What a fan has done lies in a TaskRecordMgr, as a count for each task type and day, and
 * `newModel` fills its store beforehand. Two numbers are easily mixed up: `task_type` says what is
 * to be done, `type` which days count, 1 all of them and 2 the server's present day.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { TaskRequest } from '#business/api/task/TaskRequest.ts'
import { Login, LoginType } from '#login'
import { logIn, world } from '#sandbox/testing.ts'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { TaskDataModel } from './TaskDataModel.ts'
import { TaskRecordMgr } from './TaskRecordMgr.ts'
import { TaskType } from './TaskType.ts'

/**
 * In seconds, as the server sends its time; without a zone the text is read as local time.
 */
const noon = Date.parse('2026-05-04T12:00:00') / 1000
const dayOf = (seconds: number) => DateUtil.toSameDayTimeStamp(seconds)
const item = (task_id: number, more: object) => ({
  task_id,
  type: 2,
  task_type: TaskType.chatNum,
  title: `任务${task_id}`,
  num: 3,
  button_before: '去做',
  button_after: '已完成',
  complete_times: 0,
  max: 1,
  reward_type: 'energy',
  reward_num: 10,
  ...more,
})

const listPath = '/api/v1/a/task/list'
const answerWith = (list: object[], time_stamp = noon) =>
  world.fault(listPath, { data: { list, time_stamp } })

async function newModel(stored: object = {}) {
  await Prefs.setString('TaskRecordSave', JSON.stringify(stored))
  const records = new TaskRecordMgr()
  const model = new TaskDataModel(records, new TaskRequest())
  model.start()
  await records.start()
  return { records, model, card: () => model.cards?.[0] }
}

beforeEach(() => logIn(LoginType.device))

test('cards say what is done, what can be claimed and what it brings', async () => {
  // For task type 6 that is 2 today and 3 over both days; for type 3 it is 754 seconds today.
  const { model } = await newModel({
    records: {
      6: { data: { [dayOf(noon - 86_400)]: 1, [dayOf(noon)]: 2 } },
      3: { data: { [dayOf(noon)]: 754 } },
    },
  })
  // With 2 of 3 done today a task stays open, while `type` 1 counts 3 and can be claimed. A
  // claimed one shows 3/3 whatever was counted. Time is shown in whole minutes: 754 / 60 gives 12,
  // 1800 / 60 gives 30. Of 5 friends 2 are paid for, so the other 3 bring 3 × 10 = 30.
  const texts: [object, string, string][] = [
    [{}, '完成进度 2/3', '去做 +10'],
    [{ type: 1 }, '完成进度 3/3', '立即领取 +10'],
    [{ num: 1, reward_num: 12.5 }, '完成进度 2/1', '立即领取 +12.5'],
    [{ complete_times: 2 }, '完成进度 3/3', '已完成 +10'],
    [{ task_type: 3, num: 1800 }, '完成进度 12/30', '去做 +10'],
    [{ task_type: 4, flow_count: 5, flow_count_use: 2 }, '已邀请3人', '立即领取 +30'],
    [{ task_type: 4, flow_count: 2, flow_count_use: 2 }, '已邀请0人', '去做 +10'],
  ]
  await answerWith(texts.map(([more], index) => item(index, more)))
  expect((await model.update()).failed).toBe(false)
  // The model puts what can be claimed first; back in the order of their ids the cards stand
  // beside their rows.
  const cards = model.cards!.toSorted((a, b) => a.taskId - b.taskId)
  expect(cards.map((card) => [card.progressText, `${card.buttonText} ${card.gainText}`])).toEqual(
    texts.map(([, ...shown]) => shown),
  )
})

test('what can be claimed comes first, what is over last, what the app does not know not at all', async () => {
  const { model } = await newModel()
  expect(model.hasUnCompleted).toBe(true)
  const over = { complete_times: 1 }
  // Item 2 wants 0 and so can be claimed at once. Items 3 and 4 are over, and there `type` 1 goes
  // last. Items 5 to 8 each have one value for which the model leaves them out.
  await answerWith([
    item(1, {}),
    item(2, { num: 0 }),
    item(3, { ...over, type: 1 }),
    item(4, over),
    item(5, { task_type: 9 }),
    item(6, { reward_type: 'fish' }),
    item(7, { reward_num: 0 }),
    item(8, { type: 4 }),
  ])
  await model.update()
  expect(model.cards?.map(({ taskId }) => taskId)).toEqual([2, 1, 4, 3])
  expect(model.completedTask).toEqual([4, 3])
  await answerWith([])
  await model.update()
  expect(model.hasUnCompleted).toBe(false)
})

test('counts what the fan does, also before the store was read, and by the server’s days', async () => {
  const { records, model, card } = await newModel()
  await answerWith([item(1, { task_type: TaskType.highlightsTime, num: 120 })], noon)
  await model.update()
  records.addTaskCount(TaskType.highlightsTime, 100)
  expect(card()?.progressText).toBe('完成进度 1/2')

  const restarted = new TaskRecordMgr()
  // Counted before `start` has read the store: the 20 must be added to the stored 100, and neither
  // may replace the other.
  restarted.addTaskCount(TaskType.highlightsTime, 20)
  await restarted.start()
  expect(restarted.getTaskCount(TaskType.highlightsTime, 2)).toBe(120)

  // Past midnight, while the phone still believes it is the day before.
  await answerWith([item(1, { task_type: TaskType.highlightsTime, num: 120 })], noon + 86_400)
  await model.update()
  expect(card()?.progressText).toBe('完成进度 0/2')
  expect(restarted.getTaskCount(TaskType.highlightsTime, 1)).toBe(120)
})

test.each([
  'nonsense',
  '[]',
  '{"records":{"6":{"data":{"today":1}}}}',
  '{"records":{"6":{"data":{"5":"x"}}}}',
])('a store that holds %s counts as empty and works again', async (stored) => {
  await Prefs.setString('TaskRecordSave', stored)
  const records = new TaskRecordMgr()
  await records.start()
  records.addTaskCount(TaskType.chatNum, 1)
  expect(records.getTaskCount(TaskType.chatNum, 2)).toBe(1)
})

test('a day that cannot be read costs no other', async () => {
  const { records } = await newModel({
    records: { 6: { data: { '-28800': 1, [dayOf(noon)]: 2, [noon]: 'x' } } },
  })
  // All days are added up here, so the entry under '-28800' would make it 3 if it counted.
  expect(records.getTaskCount(TaskType.chatNum, 1)).toBe(2)
})

test('an older answer does not take back a newer one, and a refusal changes nothing', async () => {
  const { model, card } = await newModel()
  const outdated = { list: [item(1, { title: '旧的' })], time_stamp: noon }
  const letGo = await world.hold(listPath, { data: outdated, times: 1 })
  const old = model.update()
  await vi.waitFor(async () => expect(await world.requests(listPath)).not.toHaveLength(0))
  await answerWith([item(1, { title: '新的' })])
  await model.update()
  // Both answers carry the same time stamp, so the order of asking has to decide.
  await letGo()
  await old
  expect(card()?.title).toBe('新的')
  await world.fault(listPath, { code: 5, msg: '' })
  expect((await model.update()).failed).toBe(true)
  expect(card()?.title).toBe('新的')
})

test('who is logged in with an account can claim the login task', async () => {
  const { model, card } = await newModel()
  // It wants 2, which shows that being logged in counts as the whole target and not as one step.
  await answerWith([item(1, { type: 1, task_type: TaskType.userLogin, num: 2 })])
  await model.update()
  expect(card()?.completeState).toBe('todo')
  await logIn(LoginType.weChat)
  expect(Login.currentLoginType).toBe(LoginType.weChat)
  await model.update()
  expect(card()).toMatchObject({ completeState: 'canReward', progressText: '完成进度 2/2' })
})

test('every event that a task wants is heard', async () => {
  const { serviceLocator } = await import('#platform')
  const records = serviceLocator.get(TaskRecordMgr)
  const counts = () => [2, 3, 5, 6, 7, 8].map((taskType) => records.getTaskCount(taskType, 1))
  // The app's own records may hold counts already, so the differences are compared.
  const before = counts()
  EasyEvents.notify({ name: 'setAlarm' })
  // The payload is added as it is, 42 and not 1.
  EasyEvents.notify({ name: 'highlightOnce', payload: 42 })
  // A draw that was not free counts as well.
  EasyEvents.notify({ name: 'lotteryOnce', payload: false })
  EasyEvents.notify({ name: 'chatOnce' })
  EasyEvents.notify({ name: 'topicFavorOnce' })
  EasyEvents.notify({ name: 'topicSendOnce' })
  expect(counts().map((count, index) => count - before[index]!)).toEqual([1, 42, 1, 1, 1, 1])
})
