import { expect, test, vi } from 'vitest'
import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import { localFiles } from '#platform'
import { fillPhone } from '#sandbox/fillPhone.ts'
import { host, logIn, startHost } from '#sandbox/testing.ts'
import { readyAlarmRes } from './readyAlarmRes.ts'

async function freeAlarm() {
  const { data } = await AlarmClockApi.getStarDetail('1')
  return data!.alarms![0]
}

test('an alarm’s files are fetched once, and iOS gets the voice where it rings from', async () => {
  await logIn()
  expect(await readyAlarmRes(await freeAlarm())).toBe(true)

  startHost('ios')
  const alarm = await freeAlarm()
  const fetched = vi.spyOn(host, 'fetch')
  expect(await readyAlarmRes(alarm)).toBe(true)
  expect(fetched).not.toHaveBeenCalled()
  expect(alarm.localAlarmPath).toMatch(/\/Sounds\/[\da-f]{32}\.mp3$/)
  expect((await localFiles.read(alarm.localAlarmPath)).size).toBeGreaterThan(1000)

  await fillPhone()
  expect(await readyAlarmRes(alarm)).toBe(true)
})

test.each([
  ['no address', null],
  ['an address of no web page', 'file:///support/secrets'],
  ['nothing there', `${location.origin}/~sandbox/media/nothing.webp`],
])('a picture with %s keeps the alarm from being set', async (_, coverImg) => {
  const alarm = await freeAlarm()
  expect(await readyAlarmRes(Object.assign(alarm, { coverImg }))).toBe(false)
  expect(alarm.localIconPath).toBe('')
})
