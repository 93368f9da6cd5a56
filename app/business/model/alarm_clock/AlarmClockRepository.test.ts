import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { AlarmClockRepository } from './AlarmClockRepository.ts'

const repository = new AlarmClockRepository()
beforeEach(() => logIn())

test('the alarm page asks for further alarms, always with the first albums, and can tell a failure from the end', async () => {
  await world.fault('/api/v1/star/list', { status: 500, times: 1 })
  const first = await repository.getDataForAlarmClockMain()
  expect(first).toMatchObject({ albumList: null, code: 0 })
  expect(first.alarmClocks).toHaveLength(10)

  await world.fault('/api/v1/alarm/recommend', { status: 500, times: 1 })
  const second = await repository.getDataForAlarmClockMain({ page: 2 })
  expect(second).toMatchObject({ alarmClocks: [], code: -1 })
  expect(second.albumList).toHaveLength(3)
  const pages = async (path: string) =>
    (await world.requests(path)).map(({ query }) => Object.fromEntries(query).page)
  expect(await pages('/api/v1/star/list')).toEqual(['1', '1'])
  expect(await pages('/api/v1/alarm/recommend')).toEqual(['1', '2'])
})

test('the alarms of an album have its background', async () => {
  const { data } = await repository.getStarAlarms('1')
  expect(data?.detailBack).toMatch(/lanlan/)
  expect(new Set(data?.alarms?.map(({ detailBack }) => detailBack))).toEqual(new Set([data?.detailBack]))
})
