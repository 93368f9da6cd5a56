import { beforeEach, expect, test, vi } from 'vitest'
import { type Login, LoginState, LoginType, PayState } from '#login'
import { preferences, protectedStorage } from '#platform'
import { host, startHost, world } from '#sandbox/testing.ts'

type LoginClass = typeof Login

const methods = 'com.vendra.login/method'
const events = 'com.vendra.login/event'
const server = '/login/api/auth/v2/login'
const record = 'sp_login_sdk_user_info'
const stranger = JSON.stringify({ token: 'device-old', uid: 1 })
let run = 0

/** Starts the app anew on a phone that keeps what was stored. */
async function restart(): Promise<LoginClass> {
  const fresh = `/packages/login/Login.ts?run=${++run}`
  const { Login }: { Login: LoginClass } = await import(/* @vite-ignore */ fresh)
  Login.host = `${world.address}/login`
  return Login
}

const outcome = (login: LoginClass, type: LoginType) =>
  new Promise<LoginState>((resolve) => login.login(type, { listener: (_type, state) => resolve(state) }))

const posts = (way: string) => world.requests(`${server}/${way}`)

beforeEach(async () => {
  startHost('android')
  localStorage.clear()
  await protectedStorage.remove(record)
  await world.reset({ all: true })
})

test('an account outlives a restart, and its token shows nowhere', async () => {
  const levels = ['log', 'info', 'warn', 'error'] as const
  const lines = levels.map((level) => vi.spyOn(console, level).mockImplementation(() => {}))
  const login = await restart()
  expect(await outcome(login, LoginType.qq)).toBe(LoginState.success)
  const { token } = login
  console.log(`${login.userInfo}`)
  await vi.waitFor(() => expect(preferences.get('sp_login_sdk_login_type')).toBe(258))

  const after = await restart()
  await after.loaded
  expect([after.isLogined, after.currentLoginType, after.token]).toEqual([true, LoginType.qq, token])
  expect(JSON.stringify(localStorage)).not.toContain(token)
  expect(lines.flatMap((line) => line.mock.calls).join()).not.toContain(token)
  vi.restoreAllMocks()
})

test('a logout and a login at once leave the new login in the store', async () => {
  const login = await restart()
  await outcome(login, LoginType.weChat)
  login.logout()
  expect(login.isLogined).toBe(false)
  await outcome(login, LoginType.device)
  await vi.waitFor(() => expect(preferences.get('sp_login_sdk_login_type')).toBe(256))
  const after = await restart()
  await after.loaded
  expect(after.token).toMatch(/^device-/)
})

test.for([
  ['a logout', LoginType.qq, LoginType.none],
  ['an account’s login', LoginType.device, LoginType.weChat],
] as const)('a login that ends only after %s counts as cancelled', async ([, type, current]) => {
  const login = await restart()
  const letGo = await world.hold(`${server}/${type === LoginType.qq ? 'oauth' : 'device'}`, { times: 1 })
  const late = outcome(login, type)
  await vi.waitFor(async () => expect(await world.requests()).toHaveLength(1))
  const heard = new Promise<LoginState>((resolve) =>
    login.registerListener((ended, state) => ended === type && resolve(state)),
  )
  if (current === LoginType.none) login.logout()
  else await outcome(login, current)
  await letGo()
  await late
  expect([await heard, login.currentLoginType]).toEqual([LoginState.cancel, current])
})

test('a login and a log-out are kept also after the phone has closed their store', async () => {
  const used = vi.spyOn(IDBDatabase.prototype, 'transaction')
  // As iPhones do while the app is away.
  const closeStore = () => (used.mock.contexts.at(-1) as IDBDatabase).close()
  const login = await restart()
  await login.loaded
  closeStore()
  expect(await outcome(login, LoginType.qq)).toBe(LoginState.success)
  const after = await restart()
  await after.loaded
  expect([after.isLogined, after.token]).toEqual([true, login.token])

  closeStore()
  after.logout()
  await vi.waitFor(async () => expect(await protectedStorage.read(record)).toBeNull())
})

test('a login that a full phone didn’t keep, or that it has taken away, is kept when the fan comes back', async () => {
  const kept = new Map<string, string>()
  const write = vi.fn(async (key: string, value: string) => void kept.set(key, value))
  host.protectedStorage = { read: async () => null, write, remove: async () => {} }
  write.mockRejectedValueOnce(new Error('full'))
  const login = await restart()
  await outcome(login, LoginType.qq)
  expect(kept.size).toBe(0)
  for (const _ of ['there is room', 'it was taken away']) {
    kept.clear()
    host.visibility.set('background')
    host.visibility.set('foreground')
    await vi.waitFor(() => expect(kept.get(record)).toContain(login.token))
  }
})

test('an account’s login is told when a restart would find it, and cancelled by a logout before that', async () => {
  const kept = new Map<string, string>()
  host.protectedStorage = {
    read: async (key) => kept.get(key) ?? null,
    write: (key, value) => new Promise((done) => setTimeout(() => done(void kept.set(key, value)), 200)),
    remove: async (key) => void kept.delete(key),
  }
  const login = await restart()
  expect(await outcome(login, LoginType.qq)).toBe(LoginState.success)
  const after = await restart()
  await after.loaded
  expect(after.token).toBe(login.token)

  const next = outcome(login, LoginType.weChat)
  await vi.waitFor(() => expect(login.currentLoginType).toBe(LoginType.weChat), { interval: 10 })
  login.logout()
  expect(await next).toBe(LoginState.cancel)
})

test('a login is not undone by the older one that is still being read', async () => {
  preferences.set('sp_login_sdk_login_type', 256)
  let read = (_record: string) => {}
  const reading = new Promise<string>((resolve) => {
    read = resolve
  })
  host.protectedStorage = { read: () => reading, write: async () => {}, remove: async () => {} }
  const login = await restart()
  await login.mobileLogin(null, { account: '13800000000', password: 'xinggang+100%' })
  read(stranger)
  await login.loaded
  expect([login.currentLoginType, login.userInfo?.uid]).toEqual([LoginType.weChat, 10001])
})

test('a phone that never brings out the last login keeps nobody waiting', async () => {
  const never = () => new Promise<never>(() => {})
  host.protectedStorage = { read: never, write: never, remove: never }
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const login = await restart()
  vi.advanceTimersByTime(10_000)
  vi.useRealTimers()
  await login.loaded
  expect(login.isLogined).toBe(false)
})

test('a record from the plain preferences moves to protected storage', async () => {
  preferences.set('sp_login_sdk_login_type', 256)
  preferences.set(record, stranger)
  const login = await restart()
  await login.loaded
  expect([login.token, preferences.has(record)]).toEqual(['device-old', false])
  expect(await protectedStorage.read(record)).toBe(stranger)
})

test.for([
  ['refuses with 401', { status: 401 }, LoginState.unsafe],
  ['wants an account', { code: 100500 }, LoginState.unsafe],
  ['refuses with another code', { code: 7 }, LoginState.failed],
  ['answers nothing', { status: 200 }, LoginState.failed],
  ['names no fan', { code: 0 }, LoginState.failed],
  ['gives no token', { body: '{"code":0,"data":{"uid":7,"token":""}}' }, LoginState.failed],
  [
    'gives one that no header carries',
    { body: '{"code":0,"data":{"uid":7,"token":"钥匙"}}' },
    LoginState.failed,
  ],
  ['answers garbage', { body: '<html>' }, LoginState.failed],
  ['breaks', { status: 500, body: '<html>' }, LoginState.failed],
  ['breaks with a reason', { status: 500, body: '{"code":100500}' }, LoginState.unsafe],
] as const)('a server that %s leaves the current login as it is', async ([, fault, state]) => {
  const login = await restart()
  await outcome(login, LoginType.weChat)
  const { token } = login
  await world.fault(`${server}/device`, fault)
  expect(await outcome(login, LoginType.device)).toBe(state)
  expect([login.currentLoginType, login.token]).toEqual([LoginType.weChat, token])
})

test('the forms arrive as the server wants them', async () => {
  startHost('ios')
  const login = await restart()
  const codes = ['a+b%21', 'x%26os%3Dweb%25']
  for (const result of codes) {
    host.answer(methods, 'login', () => host.emit(events, { option: 0, type: 258, state: 'success', result }))
    await outcome(login, LoginType.qq)
  }
  expect((await posts('oauth')).map(({ body }) => body)).toEqual([
    'code=a b!&platform=qq_app&os=ios',
    'code=x%26os=web%25&platform=qq_app&os=ios',
  ])
  await login.mobileLogin(null, { account: 'a+b', password: '100%&' })
  expect((await posts('mobile'))[0]?.body).toBe('mobile=a%2Bb&password=100%25%26')
})

test('only a device login shows its old token, and only to the next', async () => {
  const login = await restart()
  for (const type of [LoginType.device, LoginType.device, LoginType.qq, LoginType.device]) {
    await outcome(login, type)
  }
  const tokens = (await posts('device')).map(({ headers }) => headers.authorization ?? null)
  expect(tokens).toEqual([null, expect.stringMatching(/^device-/), null])
})

test('every login has an outcome, which each listener hears', async () => {
  const login = await restart()
  const heard: string[] = []
  login.registerListener(() => {
    throw new Error('this listener fails')
  })
  const stays = (type: LoginType, state: LoginState) => heard.push(`${type} ${state}`)
  login.registerListener(stays)

  const phone = [
    () => host.emit(events, { option: 0, type: 256, state: 'cancel' }),
    () => host.emit(events, { option: 0, type: 256, state: 'a word we do not know' }),
    () => host.emit(events, { option: 0, type: 256, state: 'success', result: 'no proof' }),
    () => host.emit(events, { option: 0, type: 258, state: 'success', result: '%E4%' }),
    () => Promise.reject(new Error('the phone refuses')),
  ]
  for (const answer of phone) {
    host.answer(methods, 'login', answer)
    await outcome(login, LoginType.device)
  }
  expect(heard).toEqual(['256 cancel', '256 failed', '256 failed', '258 failed', '256 failed'])
  login.unregisterListener(stays)
  await outcome(login, LoginType.device)
  expect(heard).toHaveLength(5)
})

test('an iPhone may call with the outcome', async () => {
  startHost('ios')
  const login = await restart()
  host.answer(methods, 'login', () =>
    host.call(methods, 'OnLogin', { type: 257, state: 'success', result: 'c' }),
  )
  expect(await outcome(login, LoginType.weChat)).toBe(LoginState.success)
})

test('a payment has an outcome of its own', async () => {
  const login = await restart()
  const pay = (params = {}) => new Promise<PayState>((resolve) => login.pay(params, resolve))
  host.answer(methods, 'pay', () => null)
  const paid = pay({ prepayId: '7' })
  host.answer(methods, 'login', () => host.emit(events, { option: 0, type: 256, state: 'fail' }))
  await outcome(login, LoginType.device)
  host.emit(events, { option: 1, state: 'success' })
  expect(await paid).toBe(PayState.success)
  expect(host.calls(methods, 'pay')[0]?.args).toEqual({ prepayId: '7' })

  host.answer(methods, 'pay', () => Promise.reject(new Error('no WeChat')))
  expect(await pay()).toBe(PayState.failed)
})
