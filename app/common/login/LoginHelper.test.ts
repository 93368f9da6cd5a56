/*
 * Runs `LoginHelper` against the sandbox host, with a stub in place of the login dialog. The stub
 * keeps the options it gets in `opened`, and a test plays the fan by popping them and calling
 * `onClose`. `LoginHelper` holds its login and dialog flags in module variables, so they outlive a
 * test and `beforeEach` has to undo them. Outcomes arrive through listeners, which `outcomeOf`
 * turns into promises.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Login, type LoginListener, LoginState, LoginType, PayState } from '#login'
import { allReported, host, logIn, world } from '#sandbox/testing.ts'
import { type LoginDialogOptions, LoginHelper } from './LoginHelper.ts'
import { LoginReport } from './LoginReport.ts'

const kit = 'com.vendra.login/method'
const opened: LoginDialogOptions[] = []
LoginHelper.openLoginDialog = (options) => void opened.push(options)

const rows = () => allReported().map(({ data }) => data)
/**
 * Resolves with the first state the listener hears. What `start` returns is ignored, so a refused
 * login leaves this pending until the test times out.
 */
const outcomeOf = (start: (listener: (type: LoginType, state: LoginState) => void) => void) =>
  new Promise<LoginState>((resolve) => start((_type, state) => resolve(state)))

beforeEach(async () => {
  await world.reset({ all: true })
  Login.logout()
  LoginHelper.ClearLoginState()
  // `onClose` resets the dialog flag and removes the lifecycle listener; with a dialog left open,
  // the next `showLoginUI` would return false.
  while (opened.length) opened.pop()?.onClose(false)
  host.traffic.length = 0
})

test('one login at a time, and none beside the dialog', async () => {
  const device = outcomeOf((listener) => expect(LoginHelper.loginDevice({ listener })).toBe(true))
  // `force` lifts only the account check, not the one for a login under way.
  expect([LoginHelper.loginDevice({ force: true }), LoginHelper.loginAccount(LoginType.qq)]).toEqual([
    false,
    false,
  ])
  expect(await device).toBe(LoginState.success)
  expect(LoginHelper.isAccountLogin).toBe(false)

  const closed = vi.fn()
  expect(LoginHelper.showLoginUI({ source: 6, callback: closed })).toBe(true)
  expect(LoginHelper.showLoginUI({ callback: closed })).toBe(false)
  expect(LoginHelper.loginDevice({ force: true })).toBe(false)
  // An open dialog holds back device logins but not account logins, which are what it is there
  // for.
  await outcomeOf((listener) => LoginHelper.loginAccount(LoginType.qq, { listener }))
  opened.pop()?.onClose(true)
  // One call, not two: the refused second `showLoginUI` dropped its callback.
  expect(closed.mock.calls).toEqual([[true]])

  expect([LoginHelper.isAccountLogin, LoginHelper.loginDevice()]).toEqual([true, false])
  expect(rows()).toEqual([
    { action: 1, result: 9999, source: 6 },
    { action: 2, result: 9999, source: 6 },
  ])
  // The device login saved its ids too, so the last two calls are those of the QQ login.
  const ids = host.traffic.filter(({ method }) => method.startsWith('save')).map(({ args }) => args)
  expect(ids.slice(-2)).toEqual([{ open_id: 'openid-10002' }, { uuid: 'uuid-10002' }])
})

test('what needs an account asks for one, and only those who have none', async () => {
  const callback = vi.fn()
  expect(LoginHelper.requireAccount({ title: '登录后即可购买', source: 3, callback })).toBe(false)
  expect(opened).toMatchObject([{ title: '登录后即可购买', source: 3 }])
  opened.pop()?.onClose(false)
  expect(callback.mock.calls).toEqual([[false]])
  await logIn()
  expect(LoginHelper.requireAccount({ callback })).toBe(true)
  expect(opened).toEqual([])
})

test('a login that was left without an outcome can be tried again', () => {
  // With no answer, the login stays under way until the return to the foreground clears the flag,
  // through the listener that `showLoginUI` registered.
  const asked = vi.spyOn(host, 'ask').mockReturnValue(new Promise(() => {}))
  LoginHelper.showLoginUI()
  const tries = () => [LoginHelper.loginAccount(LoginType.qq), LoginHelper.loginAccount(LoginType.qq)]
  expect(tries()).toEqual([true, false])
  host.visibility.set('background')
  host.visibility.set('foreground')
  expect(tries()).toEqual([true, false])
  asked.mockRestore()
})

// `test.for` passes each row as one array, hence the destructured parameter; `test.each` further
// down spreads it.
test.for([
  ['device', (listener: LoginListener) => LoginHelper.loginDevice({ listener })],
  ['qq', (listener: LoginListener) => LoginHelper.loginAccount(LoginType.qq, { listener })],
] as const)(
  'a phone that says nothing of a %s login is given up, and heard no more',
  async ([type, start]) => {
    const asked = vi.spyOn(host, 'invoke').mockReturnValue(new Promise(() => {}))
    // Has to come before `start`, since an interval created earlier would run on real time.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
    const listener = vi.fn()
    expect([start(listener), start(listener)]).toEqual([true, false])
    vi.advanceTimersByTime(30_000)
    vi.useRealTimers()
    asked.mockRestore()
    expect(await outcomeOf((next) => start(next))).toBe(LoginState.success)
    expect(listener.mock.calls).toEqual([[LoginType[type], LoginState.failed, null]])
  },
)

test('a logout goes on with the phone, or asks for an account where that is refused', async () => {
  await logIn()
  LoginHelper.logout()
  await vi.waitFor(() => expect(LoginHelper.loginType).toBe(LoginType.device))

  // `logout` opens the dialog only if the device login ends as `unsafe`, which this code has to
  // bring about.
  await world.fault('/login/api/auth/v2/login/device', { code: 100500 })
  LoginHelper.logout()
  await vi.waitFor(() => expect(opened).toMatchObject([{ cancelable: false, source: 12, title: null }]))
})

test('the reviewer logs in with the account of the settings', async () => {
  expect(await outcomeOf((listener) => LoginHelper.loginMobile({ listener }))).toBe(LoginState.success)
  expect(LoginHelper.isAccountLogin).toBe(true)
})

test('a payment hands over the order and waits for its end', async () => {
  const args = {
    appid: 'a',
    noncestr: 'n',
    package: 'p',
    partnerid: 'pa',
    prepayid: 'pr',
    sign: 's',
    timestamp: 't',
  }
  expect(await LoginHelper.payWaitAble({ args })).toBe(PayState.success)
  expect(host.calls(kit, 'pay')[0].args).toEqual({
    partnerId: 'pa',
    prepayId: 'pr',
    appId: 'a',
    packageValue: 'p',
    nonceStr: 'n',
    timeStamp: 't',
    sign: 's',
  })
  // `pay` throws inside the promise's executor, which turns the throw into a rejection.
  await expect(LoginHelper.payWaitAble({ args: null })).rejects.toThrow()
})

test('the outcome of a login has a number per account', () => {
  // Columns follow the order of `LoginState`: success, failed, cancel, unsafe. QQ gives 1, 2, 6,
  // then 0 because unsafe has no entry; device has no table, hence -1 throughout.
  const results = [LoginType.qq, LoginType.weChat, LoginType.device].map((type) =>
    Object.values(LoginState).map((state) => LoginReport.getResult(type, state)),
  )
  expect(results).toEqual([
    [1, 2, 6, 0],
    [3, 4, 5, 0],
    [-1, -1, -1, -1],
  ])
})

test.each([
  ['fails', () => Promise.reject(new Error('busy'))],
  ['says nothing', () => new Promise(() => {})],
])('a phone that %s when asked for an app is asked to log in with it', async (_, answer) => {
  const asked = vi.spyOn(host, 'invoke').mockImplementation(answer)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const isInstalled = LoginHelper.isInstalled(LoginType.qq)
  // Three seconds must be enough for the fallback `true` when the phone never answers.
  vi.advanceTimersByTime(3_000)
  expect(await isInstalled).toBe(true)
  asked.mockRestore()
})
