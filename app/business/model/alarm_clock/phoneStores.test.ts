import { beforeEach, expect, test } from 'vitest'
import { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { HostError, localFiles } from '#platform'
import { host, startHost } from '#sandbox/testing.ts'
import { CallShowMgrProxy } from '../callershow/CallShowMgrProxy.ts'
import { LocalAlarmClockRepository } from './LocalAlarmClockRepository.ts'

const alarms = 'com.vendra.quillfern/alarm_clock_manager'
const shows = 'com.vendra.callershow.channel'
const video = `${location.origin}/~sandbox/media/lanlan-call.mp4`
const voice = '/support/alarm_clock/alarms/voice'
const morning = () =>
  new LocalAlarmClock({ desc: '早安', triggerHour: 7, triggerMinutes: 5, repeat: '', localAlarmPath: voice })

beforeEach(() => void startHost('android'))

test('an alarm is set, changed and removed on the phone, and one without its voice is refused', async () => {
  expect(await LocalAlarmClockRepository.createAlarm(morning())).toBe(-1)
  await localFiles.write(voice, 'voice')
  expect(await LocalAlarmClockRepository.createAlarm(morning())).toBe(0)
  const sent = host.calls(alarms, 'createOrUpdateAlarm').at(-1)?.args
  expect(Object.keys(sent as object)).toHaveLength(15)

  const [set] = (await LocalAlarmClockRepository.getAllSavedAlarm())!
  expect(set).toMatchObject({ id: expect.stringMatching(/./), desc: '早安', triggerHour: 7, repeat: '' })
  set.isClosed = true
  expect(await LocalAlarmClockRepository.modifyAlarmClock(set)).toBe(0)
  expect(await LocalAlarmClockRepository.getAllSavedAlarm()).toMatchObject([{ id: set.id, isClosed: true }])
  expect(await LocalAlarmClockRepository.deleteAlarmClock(set)).toBe(0)
  expect(await LocalAlarmClockRepository.deleteAlarmClock(set)).toBe(-1)
  expect(await LocalAlarmClockRepository.getAllSavedAlarm()).toEqual([])
})

test('a phone that answers oddly, refuses, or knows no alarms', async () => {
  const answer = (method: string, value: () => unknown) => host.answer(alarms, method, value)
  answer('getAllSavedAlarm', () => [{ id: '1' }, 'x', null, { id: '2' }])
  expect(await LocalAlarmClockRepository.getAllSavedAlarm()).toMatchObject([{ id: '1' }, { id: '2' }])
  answer('createOrUpdateAlarm', () => '0')
  expect(await LocalAlarmClockRepository.createAlarm(morning())).toBe(-1)

  const refuse = () => Promise.reject(new HostError('full', 'no room'))
  const unknown = () => Promise.reject(HostError.notImplemented('alarms'))
  for (const method of ['getAllSavedAlarm', 'createOrUpdateAlarm', 'updateAlarmClock']) answer(method, refuse)
  expect(await LocalAlarmClockRepository.getAllSavedAlarm()).toBeNull()
  expect(await LocalAlarmClockRepository.createAlarm(morning())).toBe(-1)
  expect(await LocalAlarmClockRepository.modifyAlarmClock(morning())).toBe(-1)
  for (const method of ['getAllSavedAlarm', 'createOrUpdateAlarm', 'updateAlarmClock'])
    answer(method, unknown)
  await expect(LocalAlarmClockRepository.getAllSavedAlarm()).rejects.toThrow('not implemented')
  await expect(LocalAlarmClockRepository.createAlarm(morning())).rejects.toThrow('not implemented')
  expect(await LocalAlarmClockRepository.modifyAlarmClock(morning())).toBe(-1)
})

const set = (id: string, url = video, options = {}) =>
  CallShowMgrProxy.setCallerShow(`来电${id}`, url, id, options)

test('caller shows are set, switched off and removed one by one, and their videos lie on the phone', async () => {
  expect(await set('7', video, { coverUrl: 'c' })).toBe(1)
  const { data } = host.calls(shows, 'setCallerShow')[0]!.args as { data: string }
  const { setting, ...rest } = JSON.parse(data)
  expect(rest).toEqual({ isUseSysVideoRingtone: false, videoUrl: video })
  expect(JSON.parse(setting)).toMatchObject({
    id: null,
    target_phone_num: null,
    ringEntity: null,
    status: 1,
    showEntity: { show_name: '来电7', show_id: '7', show_type: 1, cover_url: 'c', content_duration: null },
  })

  await set('8')
  await set('7')
  const stored = await CallShowMgrProxy.queryAllCallerShow()
  expect(stored.map(({ showId }) => showId)).toEqual(['8', '7'])
  stored[0]!.status = 0
  expect(await CallShowMgrProxy.updateCallShowSettings(stored[0]!)).toBe(true)
  expect((await CallShowMgrProxy.queryAllCallerShow()).map(({ status }) => status)).toEqual([0, 1])

  const path = (await CallShowMgrProxy.getCallShowPath('7'))!
  expect((await localFiles.read(path)).size).toBeGreaterThan(100_000)
  await CallShowMgrProxy.deleteCallerShow(null, '7')
  expect((await CallShowMgrProxy.queryAllCallerShow()).map(({ showId }) => showId)).toEqual(['8'])
  expect(await CallShowMgrProxy.getCallShowPath('7')).toBeNull()
})

test('without permissions the phone hears nothing, and a failed download is its own answer', async () => {
  expect(await set('9', `${video}.missing`)).toBe(-3)
  expect(await CallShowMgrProxy.queryAllCallerShow()).toEqual([])

  host.answer('com.vendra.quillfern/permission_sdk', 'check', () => false)
  host.answer('com.vendra.quillfern/permission_sdk', 'request', () => 2)
  host.traffic.length = 0
  expect(await set('9')).toBe(-2)
  expect(host.calls(shows)).toEqual([])
})
