/*
 * Runs the configuration from start to finish against a simulated host and checks what the rest of
 * the app can observe: the payloads of "prism_load_completed" and the group number in force. The
 * iOS test drives the loads through foreground events and counts the requests; the Android test
 * has the phone announce each section. In both, a null payload stands for a load that succeeded
 * and a text for one that failed.
 */
import { expect, test, vi } from 'vitest'
import { PrismManager } from '#prism'
import { startHost, world } from '#sandbox/testing.ts'
import { settings } from '#settings'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { PrismHelper } from './PrismHelper.ts'
import { QQGroup } from './QQGroup.ts'

const channel = 'com.vendra.prism/method'
const group = () => PrismManager.getData('QQGroup', QQGroup)?.qqGroup

test('on iOS asks both servers, keeps the last good data and refreshes after six hours', async () => {
  startHost('ios')
  const heard: unknown[] = []
  EasyEvents.register('prism_load_completed', { valueListener: ({ payload }) => heard.push(payload) })
  const version = '/config/lumarooios/getversions.php'
  await world.fault(version, { status: 503, body: 'busy', times: 1 })

  await PrismHelper.init()
  await vi.waitFor(() => expect(heard).toHaveLength(1))
  // The body of the 503 answer reaches the listener because httpGet quotes it in its error text.
  expect(heard[0]).toContain('busy')
  expect(group()).toBe(settings.defaultQQGroup)

  const comeBack = () => EasyEvents.notify({ name: 'app_lifecycle_state', payload: 'foreground' })
  // A hotel's page in place of the answer ends the load, and nothing else.
  await world.fault(version, { body: '<html>', times: 1 })
  comeBack()
  // Waiting for the second request makes sure that the web page has been used up before the next
  // return to the foreground asks again.
  await vi.waitFor(async () => expect(await world.requests(version)).toHaveLength(2))
  comeBack()
  await vi.waitFor(() => expect(group()).toBe('688000111'))
  // Had the unreadable page been announced as a failure, its text would stand here instead of
  // null.
  expect(heard[1]).toBeNull()
  const [data] = await world.requests('/config/api/GetCloudMsgAdv')
  expect(Object.fromEntries(data?.query ?? [])).toMatchObject({
    lan: 'zh',
    pkg: 'ios__com.vendra.quillfern',
    channelid: '233333',
    proeuctName: 'lumarooios',
  })

  // Taken before the clock is replaced, so both offsets count from the same moment.
  const now = Date.now()
  const clock = vi.spyOn(Date, 'now')
  for (const [minutes, asked] of [
    [359.9, 3],
    [360.1, 4],
  ] as const) {
    // Three requests have gone out so far: the 503, the web page and the good answer. At 359.9
    // minutes the count stays at 3, at 360.1 it becomes 4.
    clock.mockReturnValue(now + minutes * 60_000)
    comeBack()
    await vi.waitFor(async () => expect(await world.requests(version)).toHaveLength(asked))
  }
  await vi.waitFor(() => expect(heard).toHaveLength(3))
})

test('on Android the phone tells of new data; a section that cannot be read leaves the last good one', async () => {
  const host = startHost('android')
  host.answer(channel, 'initPrism', () => null)
  await PrismHelper.init()
  // init() resolves without waiting for the load, so the call to the phone has to be awaited
  // separately.
  await vi.waitFor(() => expect(host.calls(channel, 'initPrism')).toHaveLength(1))
  const heard: unknown[] = []
  EasyEvents.register('prism_load_completed', { valueListener: ({ payload }) => heard.push(payload) })
  const load = async (section: unknown, error: string | null = '') => {
    host.answer(channel, 'getData', () => section)
    await host.call(channel, 'onDataCallback', error)
    // Gives pending promise work a turn before the group is read.
    await new Promise((done) => setTimeout(done))
    return group()
  }

  expect(await load('{"qq_number":"5"}')).toBe('5')
  for (const garbage of [null, '', 'qq', '[]', '{"qq_number":6}', 7]) expect(await load(garbage)).toBe('5')
  expect(await load('{"qq_number":"6"}', 'busy')).toBe('5')
  // The seven nulls are the good "5" and the six unreadable sections: a section that fails to
  // parse does not make the load a failure.
  expect(heard).toEqual([null, null, null, null, null, null, null, 'busy'])
  // An empty number is still a readable section, so it replaces "5", and the getter then falls
  // back to the default.
  expect(await load('{"qq_number":""}', null)).toBe(settings.defaultQQGroup)
})
