import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { UserRequest } from '../user/UserRequest.ts'
import { AlarmClockApi } from './AlarmClockApi.ts'

beforeEach(() => logIn())

test('albums and recommended alarms come page by page until nothing is left', async () => {
  const albums = await AlarmClockApi.getAlbums()
  const chosen = await AlarmClockApi.getAlbums({ choiceness: true })
  expect(albums).toMatchObject({ code: 0, msg: '' })
  expect(albums.data?.list?.map(({ name }) => name)).toHaveLength(6)
  expect(chosen.data?.list?.length).toBeLessThan(6)

  const titles: (string | null)[] = []
  for (let page = 1, more = true; more; page++) {
    const { data } = await AlarmClockApi.getRecommendAlarmList({ page })
    titles.push(...(data?.list ?? []).map(({ mainTitle }) => mainTitle))
    more = (data?.list?.length ?? 0) > 0
  }
  expect(new Set(titles).size).toBe(titles.length)
  expect(titles.length).toBeGreaterThanOrEqual(26)

  const star = await AlarmClockApi.getStarDetail('1', { page: 2 })
  expect(star.data).toMatchObject({ id: 1, name: '澜澜' })
  expect(star.data?.alarms?.every((alarm) => alarm.starInfo?.id === 1)).toBe(true)
  expect(await AlarmClockApi.getStarDetail('99')).toMatchObject({
    data: null,
    msg: expect.stringMatching(/./),
  })
})

test('an unlocked alarm costs its price once and is owned from then on, beside those of before', async () => {
  const energy = async () => (await UserRequest.userInfo()).data?.balanceInfo?.[0]?.balance
  const before = Number(await energy())
  expect(await AlarmClockApi.unlock('7')).toMatchObject({ success: true })
  expect(await AlarmClockApi.unlock('7')).toMatchObject({ success: true })
  await AlarmClockApi.unlock('4')
  expect(await energy()).toBe(before - 20)

  const ids = async (options: Parameters<typeof AlarmClockApi.getOwnedAlarm>[0]) =>
    (await AlarmClockApi.getOwnedAlarm(options)).data?.list?.map(({ alarmInfo }) => alarmInfo?.id)
  expect(await ids({ page: 0 })).toEqual([4, 7, 20, 16, 3])
  expect(await ids({ needExcludeAdType: true })).toEqual([7, 16, 3])
  const [all, paid] = await world.requests('/api/v1/a/user/my_unlock_alarms')
  expect(Object.fromEntries(all.query)).toMatchObject({ is_pay_unlock: '1', page: '0' })
  expect(Object.fromEntries(paid.query)).toMatchObject({ is_pay_unlock: '2', page: '1' })

  expect(await AlarmClockApi.increaseCountOfPlaying('7')).toMatchObject({ success: true })
})

test('an answer without a list has none, and one with an empty place is refused whole', async () => {
  const path = '/api/v1/alarm/recommend'
  await world.fault(path, { data: {}, times: 1 })
  expect(await AlarmClockApi.getRecommendAlarmList()).toMatchObject({ code: 0, data: { list: null } })
  await world.fault(path, { data: { list: [{ id: 1 }, null] }, times: 1 })
  expect(await AlarmClockApi.getRecommendAlarmList()).toMatchObject({ code: -1, data: { list: null } })
})
