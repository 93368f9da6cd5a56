/*
 * Runs the page of own alarms in a browser against a simulated phone and server, and checks what
 * it shows, reports and asks for. Several tests take the caller show page through the same steps,
 * since both are expected to behave alike. Tests first set what the phone remembers or how the
 * server fails, then open the page, because opening already reads both. Later changes to those
 * answers show how the page recovers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { host, logIn, openPage, reported, startHost, world } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
// Loaded here, they take nothing of the first test's time.
import '../main/AlarmClockMainPage.tsx'
import './MyAlarmClockPage.tsx'

const channel = 'com.vendra.quillfern/alarm_clock_manager'
const permissions = 'com.vendra.quillfern/permission_sdk'
const unlocked = '/api/v1/a/user/my_unlock_alarms'
/**
 * Reduces a report to its action and the first filled value. Counts are strings, so "0" would
 * still win over the title, while the opening report has just its source and gives [1, 1].
 */
const rows = () =>
  reported('lumaroo_me_alarm').map(({ action, num, title, source }) => [action, num || title || source])

/**
 * The fixed five minutes make an hour of 7 read "07:05" on the card.
 */
const alarm = (id: string, triggerHour: number, isClosed = false) => ({
  id,
  triggerHour,
  triggerMinutes: 5,
  isClosed,
  desc: `闹钟${id}`,
  repeat: '',
})
const switches = page.getByRole('switch')
/**
 * ariaChecked is text, hence 'true' and 'false' in the expectations.
 */
const states = () => switches.elements().map((element) => element.ariaChecked)
const owned = page.getByRole('heading', { name: '已购买' })

async function openMine(): Promise<void> {
  await page.getByRole('button', { name: '我的闹钟' }).click()
  await expect.element(page.getByRole('heading', { name: '我的闹钟' })).toBeVisible()
}

// What one test lets the phone remember must not reach the next.
beforeEach(async () => {
  await world.reset({ all: true })
  startHost('android')
})

test('a switch says what the phone says, and the page hears of a new alarm', async () => {
  host.remember('alarms', [alarm('1', 7), alarm('2', 22, true)])
  await openPage('/alarm_clock/main')
  await openMine()
  await expect.element(owned).toBeVisible()
  // The opening is reported at once, the counts after the first load. One alarm on and one off
  // give '1' for both 7 and 8; the 9 counts the unlocked ones.
  await vi.waitFor(() =>
    expect(rows().slice(0, 4)).toEqual([
      [1, 1],
      [7, '1'],
      [8, '1'],
      [9, '2'],
    ]),
  )

  // Anything but 0 is a refusal. The tap is reported as action 4 all the same, but the switch
  // stays on.
  host.answer(channel, 'updateAlarmClock', () => -1)
  await switches.first().click()
  await vi.waitFor(() => expect(rows().at(-1)).toEqual([4, '闹钟1']))
  expect(states()).toEqual(['true', 'false'])

  host.answer(channel, 'updateAlarmClock', () => 0)
  await switches.last().click()
  await vi.waitFor(() => expect(states()).toEqual(['true', 'true']))

  // The phone's store changes behind the page's back, so the third switch can come from nothing
  // but the reread that the event sets off.
  host.remember('alarms', [alarm('1', 7), alarm('2', 22), alarm('3', 9, true)])
  EasyEvents.notify({ name: 'add_or_modify_alarm' })
  await vi.waitFor(() => expect(states()).toEqual(['true', 'true', 'false']))
})

test('alarms on the phone are there without the server, and stay when the phone can’t say', async () => {
  host.remember('alarms', [alarm('1', 7)])
  await openPage('/alarm_clock/main')
  // The fault comes after the alarm page has opened, so it strikes the list of own alarms alone.
  await world.fault(unlocked, { status: 500 })
  await openMine()
  await expect.element(page.getByText('07:05')).toBeVisible()
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  // Now the two sides swap: the server answers and the phone fails. The 07:05 must survive from
  // the earlier read.
  host.answer(channel, 'getAllSavedAlarm', () => {
    throw new Error('no alarms')
  })
  await world.clearFaults()
  await retry.click()
  await expect.element(owned).toBeVisible()
  await expect.element(page.getByText('07:05')).toBeVisible()
})

test.each([
  ['the alarm page', '/api/v1/alarm/recommend', () => openPage('/alarm_clock/main')],
  ['my alarms', unlocked, () => openPage('/alarm_clock/main').then(openMine)],
  ['my caller shows', '/api/v1/a/call_show/unlock_list', () => openPage('/call_show/mine')],
])('%s: the server says why there are none', async (_, request, open) => {
  // The request itself gets through; the code other than 0 makes it a failure, and its msg is what
  // the page must show.
  await world.fault(request, { body: JSON.stringify({ code: 7, msg: '灯塔正在检修' }) })
  await open()
  await expect.element(page.getByText('灯塔正在检修')).toBeVisible()
})

test.for([
  [
    'alarms',
    () => openPage('/alarm_clock/main').then(openMine),
    { channel, method: 'getAllSavedAlarm', said: [alarm('1', 7)] },
  ],
  [
    'caller shows',
    () => openPage('/call_show/mine'),
    {
      channel: 'com.vendra.callershow.channel',
      method: 'queryAllCallerShow',
      said: '[{ "id": 1, "show_id": "1", "status": 1 }]',
    },
  ],
] as const)('a phone that is slow to tell its %s keeps nobody from their own', async ([, open, phone]) => {
  let answer = (_said: unknown) => {}
  const late = new Promise((resolve) => (answer = resolve))
  host.answer(phone.channel, phone.method, () => late)
  await open()
  // The phone's promise is still open here, so the unlocked things must not wait for it.
  await expect.element(owned).toBeVisible()
  await expect.element(page.getByRole('button', { name: '重试' })).toBeVisible()
  // An answer that comes after the retry button has appeared still counts.
  answer(phone.said)
  await vi.waitFor(() => expect(states()).toEqual(['true']))
})

const pages = [
  ['alarms', unlocked, () => openPage('/alarm_clock/main').then(openMine)],
  [
    'caller shows',
    '/api/v1/a/call_show/unlock_list',
    () => openPage('/call_show/mine', { isFromMinePage: true }),
  ],
] as const

test.for(pages)('who had no %s and comes back with one finds it', async ([, request, open]) => {
  await world.fault(request, { data: { list: [] } })
  await open()
  await page.getByRole('button', { name: '去看看' }).click()
  // Cleared while the page is covered, so what appears afterwards must come from a new load on the
  // way back.
  await world.clearFaults()
  rootNavigator.back()
  await expect.element(owned).toBeVisible()
})

test('below a set alarm nothing moves while the page looks whether there are others', async () => {
  host.remember('alarms', [alarm('1', 7)])
  await world.fault(unlocked, { data: { list: [] } })
  await openPage('/alarm_clock/main')
  await openMine()
  const wait = page.getByRole('status')
  await expect.element(page.getByText('07:05')).toBeVisible()
  await expect.element(wait).not.toBeInTheDocument()
  // The held request keeps the reload unfinished, so a waiting sign would have time to show.
  await world.hold(unlocked)
  // Forgets the calls made while opening; the one counted below then belongs to the event.
  host.traffic.length = 0
  EasyEvents.notify({ name: 'add_or_modify_alarm' })
  await vi.waitFor(() => expect(host.calls(channel, 'getAllSavedAlarm')).toHaveLength(1))
  expect(wait.query()).toBeNull()
})

test.for(pages)(
  '%s are switched on only with the permission, and the phone asks once',
  async ([, , open]) => {
    // Both kinds are remembered because the same steps run on either page, each with one thing
    // switched off.
    host.remember('alarms', [alarm('1', 7, true)])
    host.remember('caller shows', [{ id: 1, show_id: '1', status: 0 }])
    let answer = (_code: number) => {}
    host.answer(permissions, 'check', () => false)
    host.answer(permissions, 'request', () => new Promise((resolve) => (answer = resolve)))
    const asked = () => host.calls(permissions, 'request').length
    // A plain DOM click returns at once, so two taps can follow each other before the permission
    // is answered.
    const turn = () => (switches.element() as HTMLElement).click()
    await open()
    await vi.waitFor(() => expect(states()).toEqual(['false']))
    turn()
    turn()
    await vi.waitFor(() => expect(asked()).toBe(1))
    // 2 is not a grant, so the switch must stay off.
    answer(2)
    // The refusal takes a moment to arrive, and taps until then start no new request. Tapping is
    // therefore repeated until a second one goes out.
    await vi.waitFor(() => {
      turn()
      expect(asked()).toBe(2)
    })
    expect(states()).toEqual(['false'])
    answer(1)
    await vi.waitFor(() => expect(states()).toEqual(['true']))
    // Switching off needs no permission, so the number of requests stays at two.
    turn()
    await vi.waitFor(() => expect(states()).toEqual(['false']))
    expect(asked()).toBe(2)
  },
)

test('a phone that can’t say which alarms are set is asked again', async () => {
  host.remember('alarms', [alarm('1', 7)])
  const read = vi.fn(() => Promise.reject(new Error('busy')) as Promise<unknown>)
  host.answer(channel, 'getAllSavedAlarm', read)
  await openPage('/alarm_clock/main')
  await openMine()
  await expect.element(owned).toBeVisible()
  read.mockImplementation(async () => [alarm('1', 7)])
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText('07:05')).toBeVisible()
})

test('a guest without alarms is led to some, unless the phone couldn’t say', async () => {
  await openPage('/alarm_clock/main')
  // A device login is no account login, so the model answers with an empty list of unlocked alarms
  // without asking the server.
  await logIn(LoginType.device)
  host.answer(channel, 'getAllSavedAlarm', () => {
    throw new Error('no alarms')
  })
  await openMine()
  // With the phone's alarms unknown, the page may not claim that there are none. The way to the
  // alarm page appears after the phone has answered with an empty list.
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  host.answer(channel, 'getAllSavedAlarm', () => [])
  await retry.click()
  await page.getByRole('button', { name: '去看看' }).click()
  await vi.waitFor(() =>
    expect(reported('lumaroo_alarm_list')).toContainEqual(expect.objectContaining({ action: 1, source: 3 })),
  )
  // No request for the guest's own alarms may have gone out, not even one that failed unseen.
  expect(
    (await world.requests(unlocked)).filter(({ query }) => Object.fromEntries(query).is_pay_unlock === '2'),
  ).toEqual([])
})

test('alarms that the app had missed are not offered for sale again', async () => {
  await openPage('/alarm_clock/main')
  const user = serviceLocator.get(UserModel)
  // Waits for the first load to fill the map; cleared earlier, it could be filled by that load and
  // prove nothing.
  await vi.waitFor(() => expect(user.ownedAlarms.size).toBeGreaterThan(0))
  user.ownedAlarms.clear()
  await openMine()
  await expect.element(owned).toBeVisible()
  await vi.waitFor(() => expect(user.ownedAlarms.size).toBeGreaterThan(0))
})
