/*
 * Runs the launch model against a simulated phone and server and watches when, and how often, it
 * opens the main page. Each test sets the stored consent and the faults first, starts the model,
 * then makes the choices a fan would make. Tests about waiting hold the clock and move it by hand,
 * so that limits of many seconds pass at once. The login helper is shared by all tests, so those
 * that leave a login open clear it at their end.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { type LoginDialogOptions, LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { host, startHost, world } from '#sandbox/testing.ts'
import { LocalSettings } from '#system/utils/LocalSettings.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { SplashPageModel } from './SplashPageModel.ts'

const deviceLogin = '/login/api/auth/v2/login/device'
const dialogs: LoginDialogOptions[] = []
// Replaces the real dialog for the whole file. A test plays the fan by calling onClose on the
// options collected here.
LoginHelper.openLoginDialog = (options) => void dialogs.push(options)

function start() {
  const openMainPage = vi.fn()
  const model = new SplashPageModel(openMainPage)
  model.start()
  return { model, openMainPage }
}

beforeEach(() => {
  dialogs.length = 0
  // Together these make a first start whose terms are already accepted, so a choice can go
  // straight on to the consent.
  LocalSettings.setAuthorized(false)
  LocalSettings.setPrivacyVisible(true)
})

const holdClock = () => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
/**
 * With a held clock vi.waitFor moves it on by the interval at each check. One millisecond keeps
 * the polling from using up the limits under test.
 */
const until = (check: () => unknown) => vi.waitFor(check, { interval: 1 })
/**
 * For waits that need time to pass: each check moves the clock by a second, so a limit of 30
 * seconds is reached after about thirty checks.
 */
const inTime = (check: () => void) =>
  until(() => {
    vi.advanceTimersByTime(1_000)
    check()
  })

test('a device that the server refuses enters only after a login in the dialog, however long that takes', async () => {
  await world.fault(deviceLogin, { code: 100500 })
  const { model, openMainPage } = start()
  // Held before the choice, because entering sets the five-second timer that has to run on this
  // clock.
  holdClock()
  await model.chooseGuest()
  await until(() => expect(dialogs).toHaveLength(1))
  expect(dialogs[0]).toMatchObject({ cancelable: false, source: null })
  // Twelve times the limit for a silent server. The refusal has cleared that timer, so only the
  // dialog can open the main page now.
  vi.advanceTimersByTime(60_000)
  expect(openMainPage).not.toHaveBeenCalled()
  dialogs[0]?.onClose(true)
  expect(openMainPage).toHaveBeenCalledOnce()
})

test('of taps in a row the first is followed', async () => {
  const asked = () => host.calls('com.vendra.quillfern/permission_sdk', 'check').length
  const before = asked()
  const { model, openMainPage } = start()
  // The second and third calls come while the first is still being followed, and return without
  // asking for the permission.
  await Promise.all([model.chooseGuest(), model.chooseAccount(LoginType.qq), model.chooseGuest()])
  await vi.waitFor(() => expect(openMainPage).toHaveBeenCalledOnce())
  expect(asked()).toBe(before + 1)
})

test('a silent login server holds nobody for longer than five seconds', async () => {
  LocalSettings.setAuthorized(true)
  await world.hold(deviceLogin)
  await world.reset()
  holdClock()
  const { openMainPage } = start()
  await until(async () => expect(await world.requests(deviceLogin)).toHaveLength(1))
  // Two steps around the limit: nothing at 4,000 ms, the main page at 5,000. The least stay of
  // 1,500 ms is over by then and adds no delay.
  vi.advanceTimersByTime(4_000)
  expect(openMainPage).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1_000)
  expect(openMainPage).toHaveBeenCalledOnce()
  LoginHelper.ClearLoginState()
})

test('an abandoned login leaves no dead buttons', async () => {
  host.answer('com.vendra.login/method', 'login', () => null)
  const { model, openMainPage } = start()
  const asked = () => host.calls('com.vendra.login/method', 'login').length
  await model.chooseAccount(LoginType.weChat)
  const before = asked()
  await model.chooseAccount(LoginType.weChat)
  // The count has not risen, as the pending login makes the second choice end before it reaches
  // the login app.
  expect([asked(), model.isWaiting]).toEqual([before, true])

  host.visibility.set('background')
  // The model reacts to the foreground only: it drops the pending login there, which lets the next
  // choice through.
  host.visibility.set('foreground')
  expect(model.isWaiting).toBe(false)
  await model.chooseAccount(LoginType.weChat)
  expect(asked()).toBe(before + 1)
  expect(openMainPage).not.toHaveBeenCalled()
  LoginHelper.ClearLoginState()
})

test('a phone that never answers its first question holds nobody for good', async () => {
  startHost('android').answer('com.vendra.quillfern/permission_sdk', 'request', () => new Promise(() => {}))
  const { model, openMainPage } = start()
  await until(() => expect(model.isFirstStart).toBe(true))
  holdClock()
  // Not awaited, since it cannot finish before the clock is moved past the limit for the phone's
  // question.
  void model.chooseGuest()
  await until(() => expect(host.calls('com.vendra.quillfern/permission_sdk', 'request')).toHaveLength(1))
  await inTime(() => expect(openMainPage).toHaveBeenCalledOnce())
})

test('while the store reviews the build, a guest logs in as its reviewer and gives no consent', async () => {
  startHost('ios')
  await world.fault('/api/v1/message', { data: { audit_status: 1, ver: '1.0.0' } })
  const { model, openMainPage } = start()
  // Only the first tap may open the login dialog. The second is not followed, and its null becomes
  // false.
  expect(await Promise.all([model.chooseGuest(), model.chooseGuest()])).toEqual([
    { needsReviewLogin: true },
    { needsReviewLogin: false },
  ])
  expect(model.isReviewState).toBe(true)
  model.loginAsReviewer()
  await vi.waitFor(() => expect(openMainPage).toHaveBeenCalled())
  // The reviewer has entered, yet the next start must ask for consent again.
  expect(await LocalSettings.isAuthorized()).toBe(false)
})

test.each([
  ['late', { held: true }],
  ['missing', { status: 500 }],
])(
  'where the store’s word is %s, nobody enters an iPhone before they have agreed to the terms',
  async (_, fault) => {
    startHost('ios')
    // Overrides the accepted terms from beforeEach, as this test is about entering without them.
    LocalSettings.setPrivacyVisible(false)
    await world.fault('/api/v1/message', fault)
    holdClock()
    const { model, openMainPage } = start()
    await until(() => expect(model.isFirstStart).toBe(true))
    // Makes a guest's choice and waits for its end, moving the clock so that a held answer runs
    // into the five-second limit.
    const enter = async () => {
      const chosen = vi.fn()
      void model.chooseGuest().then(chosen)
      await inTime(() => expect(chosen).toHaveBeenCalledExactlyOnceWith({ needsReviewLogin: false }))
    }
    await enter()
    // Without an answer the build no longer counts as under review, so the unaccepted terms stop
    // the choice before consent is stored.
    expect([model.isReviewState, await LocalSettings.isAuthorized()]).toEqual([false, false])

    model.agreePrivacy()
    await enter()
    await until(() => expect(openMainPage).toHaveBeenCalledOnce())
    expect(await LocalSettings.isAuthorized()).toBe(true)
  },
)

test('a stored consent that can’t be read counts as none', async () => {
  // Written past LocalSettings, to put a value there that is no boolean.
  await Prefs.setString('_key_user_is_authorized', 'yes')
  const { model } = start()
  await until(() => expect(model.isFirstStart).toBe(true))
})
