import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { PropStoreApi } from '../shop/PropStoreApi.ts'
import { UserRequest } from '../user/UserRequest.ts'
import { TaskRequest } from './TaskRequest.ts'
import { ZestyEnergyRequest } from './ZestyEnergyRequest.ts'

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

const balances = async () => {
  const { data } = await UserRequest.userInfo()
  return Object.fromEntries(data?.balanceInfo?.map((each) => [each?.type, each?.balance]) ?? [])
}

test('a bubble gives energy and grows again; without one there is none', async () => {
  const before = await balances()
  const ready = (await ZestyEnergyRequest.zestyInfo()).data?.avaiNum ?? 0
  const taken = (await ZestyEnergyRequest.getReward(1)).data
  expect(taken?.avaiNum).toBe(ready - 1)
  expect((await balances()).energy).toBe(before.energy + Number(taken?.list?.[0]?.balance))
  await ZestyEnergyRequest.getReward(5)
  expect(await ZestyEnergyRequest.getReward(1)).toMatchObject({ success: false, errMsg: expect.any(String) })
})

test('there is a task of every kind; a reward is given once, and once more when doubled', async () => {
  const request = new TaskRequest()
  const list = (await request.taskList()).data?.list ?? []
  expect(new Set(list.map((task) => task?.taskType))).toEqual(new Set([1, 2, 3, 4, 5, 6, 7, 8]))

  const task = list.find((each) => each?.isDouble === 1)
  const id = task?.taskId ?? 0
  const type = String(task?.rewardType)
  const before = await balances()
  expect(await request.taskReward(id, { isDouble: true })).toMatchObject({ code: 802 })
  expect((await request.taskReward(id)).data).toMatchObject({ taskId: id, rewardNum: task?.rewardNum })
  expect(await request.taskReward(id)).toMatchObject({ code: 802 })
  expect(await request.taskReward(id, { isDouble: true })).toMatchObject({ success: true })
  expect((await balances())[type]).toBe(before[type] + 2 * Number(task?.rewardNum))

  const friends = list.find((each) => Number(each?.flowCount) > 0)
  const paid = await request.taskReward(friends?.taskId ?? 0)
  expect(paid.data?.rewardNum).toBe(Number(friends?.rewardNum) * Number(friends?.flowCount))
  expect(await request.taskReward(friends?.taskId ?? 0)).toMatchObject({ code: 802 })
})

test('coins buy energy while there are enough of them', async () => {
  const before = await balances()
  const rate = (await PropStoreApi.getEnergyList()).data?.[1]
  const bought = await PropStoreApi.exchange(String(rate?.id), 2)
  expect(bought.data?.find(({ type }) => type === 'energy')?.balance).toBe(
    before.energy + 2 * Number(rate?.toAmount),
  )
  expect(await PropStoreApi.exchange(String(rate?.id), 1000)).toMatchObject({ code: 801, data: null })
  expect((await balances()).coin).toBe(before.coin - 2 * Number(rate?.fromAmount))
})
