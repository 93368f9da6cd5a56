/*
 * Drives the alarm settings page in a browser against a simulated phone. The helpers reach the
 * page by one of two ways: through the main page for a new alarm, or through the fan's own list
 * for a record put into the host beforehand. Tests then swap single answers of the host's channels
 * to make the phone refuse, fail or hang. What came of it is read from the visible text, the usage
 * rows, the two events and the stored alarms.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type LoginDialogOptions, LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { rootNavigator } from '#platform'
import { host, logIn, openPage, reported, startHost, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { hadAppliedAlarm } from '../flow/hadAppliedAlarm.ts'
// Loaded here, they take nothing of the first test's time.
import '../main/AlarmClockMainPage.tsx'
import '../mine/MyAlarmClockPage.tsx'
import './AlarmSettingsPage.tsx'

const channel = 'com.vendra.quillfern/alarm_clock_manager'
const permissions = 'com.vendra.quillfern/permission_sdk'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const text = (content: string) =>
  expect.element(page.getByText(content, { exact: true }).first()).toBeVisible()
/**
 * Clearing `host.traffic` first leaves out earlier rows, such as the 2 that the page reports when
 * it opens.
 */
const steps = () => reported('lumaroo_alarm_setting').map(({ action }) => action)
const fail = () => {
  throw new Error('no alarms')
}
/**
 * Null, not an empty list, as long as nothing has been stored.
 */
const stored = () => host.recall('alarms') as Record<string, unknown>[]

/**
 * The listeners are registered once for all tests and push into this very array, so it must be
 * emptied in place.
 */
const events: string[] = []
for (const name of ['add_or_modify_alarm', 'setAlarm'] as const)
  EasyEvents.register(name, { voidListener: () => events.push(name) })

/** Sets the first free alarm, up to its settings page. */
async function openSettings(): Promise<void> {
  await button('设置').first().click()
  await text('设置闹钟')
}

/** The page of an alarm that rings at 7:05, above the fan's list. */
async function openStored(): Promise<void> {
  const files = { localImagePath: '/a', localAlarmPath: '/b', localIconPath: '/c' }
  // Wednesday before Monday, and closed, so that a save shows both the reordering of the weekdays
  // and the switching on.
  const when = { triggerHour: 7, triggerMinutes: 5, repeat: '3,1,', isClosed: true }
  host.remember('alarms', [{ id: '9', desc: '灯塔还亮着', mediaId: '12', ...when, ...files }])
  await openPage('/alarm_clock/main')
  await button('我的闹钟').click()
  await page.getByText('周一、周三').click()
  await text('设置闹钟')
}

/**
 * The order counts: `setAlarm` comes while the success dialog is still open, the other event after
 * it is closed.
 */
async function leaveSaved(): Promise<void> {
  await text('设置成功')
  expect(events).toEqual(['setAlarm'])
  await button('关闭').click()
  await vi.waitFor(() => expect(events).toEqual(['setAlarm', 'add_or_modify_alarm']))
}

beforeEach(async () => {
  await world.reset({ all: true })
  startHost('android')
  events.length = 0
})

test('a guest sets one alarm, however often they tap, and needs an account for the next', async () => {
  await Prefs.remove(hadAppliedAlarm)
  const { showPage } = await import('#sandbox/openPage.tsx')
  await logIn(LoginType.device)
  await showPage('/alarm_clock/main', {})
  await openSettings()
  host.traffic.length = 0
  const save = button('保存').element() as HTMLElement
  let allow = () => {}
  // The executor runs at once, so `allow` is the real resolver before anything calls it. Until
  // then the permission question stays open and the page keeps saving.
  const allowed = new Promise<void>((resolve) => {
    allow = resolve
  })
  host.answer(permissions, 'check', () => false)
  host.answer(permissions, 'request', () => allowed.then(() => 1))
  // The DOM's own click reaches the button even when something lies over it.
  save.click()
  await text('正在保存...')
  rootNavigator.back()
  allow()
  await vi.waitFor(() => expect(page.getByText('正在保存...').query()).toBeNull())
  // A second tap after the saving has ended and before the success dialog is closed. The two rows
  // and the single stored alarm below show that it began no second save.
  save.click()
  await leaveSaved()
  expect(rootNavigator.top?.name).toBe('/alarm_clock/main')
  // 3 comes with the tap and 5 with success; a failed save ends in 6 instead.
  expect(steps()).toEqual([3, 5])
  expect(stored()).toHaveLength(1)
  // The page fills in 13 fields of a new alarm, so two more join them by the time it is stored.
  expect(Object.keys(stored()[0])).toHaveLength(15)
  expect(stored()[0]).toMatchObject({ repeat: '', needRing: true, isClosed: false, mediaType: 'audio' })

  const asked: LoginDialogOptions[] = []
  LoginHelper.openLoginDialog = (options) => void asked.push(options)
  await button('设置').first().click()
  await vi.waitFor(() => expect(asked).toMatchObject([{ title: '登录后即可设置闹铃', source: 3 }]))
  asked[0].onClose(false)
})

test('the time that stands there at the tap is saved, and the wheel turns no further', async () => {
  await openStored()
  const choice = () => page.getByRole('combobox', { name: '分', includeHidden: true }).element()
  const minute = () => (choice() as HTMLSelectElement).selectedIndex
  const minutes = choice().nextElementSibling!
  await button('周日').click()
  await button('周三').click()
  const save = button('保存').element() as HTMLElement
  // The listener has to be there before the scrolling begins, or its first event could be missed.
  const turning = new Promise((resolve) => minutes.addEventListener('scroll', resolve, { once: true }))
  // Rows are 36 pixels high on this page, so this heads for row 59. The smooth way there leaves
  // time to tap while the wheel turns.
  minutes.scrollTo({ top: 59 * 36, behavior: 'smooth' })
  await turning
  save.click()
  // Read in the same turn as the click, before the wheel can move on. It may be any minute on the
  // way, so the test compares with it and not with 59.
  const triggerMinutes = minute()
  await text('设置成功')
  expect(minute()).toBe(triggerMinutes)
  await leaveSaved()
  // From 3 and 1, the taps add 7 and take away 3. The rest is written with Sunday first, which
  // gives "7,1,".
  expect(stored()).toMatchObject([
    { id: '9', triggerHour: 7, triggerMinutes, repeat: '7,1,', isClosed: false },
  ])
})

test('a phone that never answers does not hold the page for good', async () => {
  await openStored()
  host.answer(channel, 'updateAlarmClock', () => new Promise(() => {}))
  await button('保存').click()
  await text('正在保存...')
  rootNavigator.back()
  await text('正在保存...')
  const later = Date.now() + 60_000
  // Only `Date` is replaced, so timers and promises go on running while the page believes that a
  // minute has passed.
  vi.useFakeTimers({ toFake: ['Date'], now: later })
  rootNavigator.back()
  // The second save has to start at the real time, so that `later` lies ahead of it again.
  vi.useRealTimers()
  await button('保存').click()
  await text('正在保存...')
  vi.useFakeTimers({ toFake: ['Date'], now: later })
  // The first step back gives up the waiting, as above; the second leaves the page.
  rootNavigator.back()
  rootNavigator.back()
  vi.useRealTimers()
  await expect.element(button('保存')).not.toBeInTheDocument()
})

test.each<[string, string, string, () => unknown]>([
  ['a refused permission', permissions, 'request', () => 2],
  ['a phone that refuses', channel, 'createOrUpdateAlarm', () => -1],
  ['a phone that fails', channel, 'createOrUpdateAlarm', fail],
])('%s leaves the fan on the page, to try again', async (_, name, method, answer) => {
  await openPage('/alarm_clock/main')
  await openSettings()
  host.answer(name, method, answer)
  host.traffic.length = 0
  await button('保存').click()
  await told('保存失败')
  // A failed save tells no listener and stores nothing.
  await vi.waitFor(() => expect([steps(), events, stored()]).toEqual([[3, 6], [], null]))
  // A host started anew no longer gives the answer set above, so the same page can now save.
  startHost('android')
  await button('保存').click()
  await leaveSaved()
})

test('an alarm whose sound is gone from the phone says so', async () => {
  await openStored()
  await button('试听').last().click()
  await told('铃声不见了，请删除后重新设置')
})

test('an alarm is gone only when the phone has deleted it', async () => {
  await openStored()
  host.answer(channel, 'deleteAlarmClock', () => -1)
  await button('删除').click()
  await button('取消').click()
  await button('删除').click()
  await button('确定').click()
  await told('删除失败')
  expect([steps().at(-1), events, stored().length]).toEqual([7, [], 1])
  await text('设置闹钟')

  // This answer replaces the phone's own deleting, so it has to empty the stored list itself for
  // the alarm to vanish from the page below.
  host.answer(channel, 'deleteAlarmClock', () => {
    host.remember('alarms', [])
    return 0
  })
  await button('删除').click()
  await button('确定').click()
  await vi.waitFor(() => expect(events).toEqual(['add_or_modify_alarm']))
  await expect.element(page.getByText('周一、周三')).not.toBeInTheDocument()
})
