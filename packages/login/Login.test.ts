import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Login, LoginState, LoginType, PayState, type UserInfo } from '#login'
import { preferences, protectedStorage } from '#platform'
import { host, startHost, world } from '#sandbox/testing.ts'

type LoginClass = typeof Login
type Outcome = [LoginType, LoginState, string | null]

const events = 'com.vendra.login/event'
const server = '/login/api/auth/v2/login'
let run = 0

/** Starts the app anew: only what was kept is still there. */
async function restart(platform: 'android' | 'ios' = 'android'): Promise<LoginClass> {
  startHost(platform)
  const fresh = `/packages/login/Login.ts?run=${++run}`
  const { Login }: { Login: LoginClass } = await import(/* @vite-ignore */ fresh)
  Login.host = `${world.address}/login`
  await Login.loaded
  return Login
}

const outcomeOf = (login: LoginClass, type: LoginType) =>
  new Promise<Outcome>((resolve) =>
    login.login(type, { listener: (...[type, state, user]) => resolve([type, state, user?.token ?? null]) }),
  )

const formsAt = async (way: string) => (await world.requests(`${server}/${way}`)).map(({ body }) => body)

beforeEach(async () => {
  localStorage.clear()
  await protectedStorage.remove('sp_login_sdk_user_info')
  await world.reset({ all: true })
})
afterEach(() => vi.restoreAllMocks())

test('an account outlives a restart, and its token shows nowhere', async () => {
  const console_ = ['log', 'info', 'warn', 'error'] as const
  const lines = console_.map((level) => vi.spyOn(console, level))
  const login = await restart()
  expect(login.isLogined).toBe(false)
  const [type, state, token] = await outcomeOf(login, LoginType.qq)
  expect([type, state]).toEqual([LoginType.qq, LoginState.success])
  expect(token).not.toBeNull()
  console.log(`${login.userInfo}`)

  await vi.waitFor(() => expect(preferences.get('sp_login_sdk_login_type')).toBe(258))
  const after = await restart()
  expect([after.currentLoginType, after.token]).toEqual([LoginType.qq, token])
  expect(JSON.stringify(localStorage)).not.toContain(token)
  expect(lines.flatMap((line) => line.mock.calls).join()).not.toContain(token)
})
