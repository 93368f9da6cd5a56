import { expect } from 'vitest'
import type { Platform } from '#platform'
import { type App, flow } from './app.ts'

const tellus = 'com.vendra.tellus/method'
const report = 'com.vendra.quillfern.tellus/method'
const permissions = 'com.vendra.quillfern/permission_sdk'
const login = 'com.vendra.login/method'

/** The usage rows of one table, as their fields. */
async function rows(app: App, table: string): Promise<Record<string, unknown>[]> {
  const calls = await app.calls(tellus, 'reportData')
  const sent = calls.map(({ args }) => args as { tableName: string; data: Record<string, unknown> })
  return sent.filter(({ tableName }) => tableName === table).map(({ data }) => data)
}

flow.for<Platform>(['android', 'ios'])(
  'a guest agrees, enters on %s, and is known from then on',
  async (platform, { app }) => {
    await app.enter('立即体验', platform)
    expect(await rows(app, 'lumaroo_start')).toMatchObject([
      { action: 1, first: 1 },
      { action: 2, first: 1, net: 1 },
    ])
    const order = (await app.calls(permissions)).map(({ method }) => method)
    expect(order).toEqual(platform === 'android' ? ['getPermissionIds', 'check', 'request'] : ['check'])
    expect(await app.calls(report, 'handleAuthorize')).toHaveLength(platform === 'android' ? 1 : 0)
    expect(await app.server.requests('/login/api/auth/v2/login/device')).toHaveLength(1)

    const before = Date.now()
    await app.start({ platform })
    await app.mainPage.waitFor()
    expect(Date.now() - before).toBeGreaterThan(1500)
    await app.button('同意').waitFor({ state: 'detached' })
  },
)

flow.for([
  { way: 'QQ登录', type: 258, platform: 'qq_app', action: 2, result: 1 },
  { way: '微信登录', type: 257, platform: 'wx_app', action: 3, result: 3 },
])('$way: refused, tried again, and logged in', async ({ way, type, platform, action, result }, { app }) => {
  const { page } = app
  await app.start()
  await app.tap('同意')
  await app.phone((host) => {
    host.person = {
      ask: async ({ choices }) => choices.at(-1)!.value,
      give: async () => {},
      see() {},
      leave() {},
    }
  })
  await app.tap(way)
  await page.getByText('登录取消').waitFor()

  await app.phone((host) => {
    host.person = null
  })
  await app.tap(way)
  await page.getByText('登录成功').waitFor()
  await app.mainPage.waitFor()

  const asked = (await app.calls(login, 'login')).map(({ args }) => args)
  expect(asked).toEqual([{ type }, { type }])
  expect(
    new URLSearchParams((await app.server.requests('/login/api/auth/v2/login/oauth'))[0]?.body).get(
      'platform',
    ),
  ).toBe(platform)
  const ended = (await rows(app, 'lumaroo_loginprocess_page')).filter((row) => row.action !== 1)
  expect(ended.map((row) => row.action)).toEqual([action, 4, action, 4])
  expect(ended.at(-1)).toMatchObject({ type1: 1, result })

  // The account stays over a restart: no device login takes its place.
  await app.start()
  await app.mainPage.waitFor()
  expect(await app.server.requests('/login/api/auth/v2/login/device')).toHaveLength(0)
})

flow('agreeing alone is remembered, and the choice is still to make', async ({ app }) => {
  await app.start()
  await app.tap('同意')
  await app.start()
  await app.button('立即体验').waitFor()
  expect(await app.button('同意').count()).toBe(0)
})

flow(
  'at a desk, also in a low window, the phone stands around the app from its first start',
  async ({ app }) => {
    const { page } = app
    await page.setViewportSize({ width: 1280, height: 550 })
    await app.start({ asks: true })
    await app.button('同意').waitFor()
    const column = { x: 445, y: 0, width: 390 }
    expect(await page.locator('#root').boundingBox()).toMatchObject(column)
    await expect.poll(() => page.locator('sandbox-phone .status').boundingBox()).toMatchObject(column)
  },
)

flow('a phone in dark mode changes no colours', async ({ app }) => {
  const { page } = app
  await page.emulateMedia({ colorScheme: 'dark' })
  await app.start()
  const look = () => page.getByRole('heading').screenshot({ animations: 'disabled' })
  const before = await look()
  // As an Android phone's web view does.
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setAutoDarkModeOverride', { enabled: true })
  expect((await look()).equals(before)).toBe(true)
})

flow('without a network the launch page waits, and goes on by itself', async ({ app }) => {
  await app.enter('立即体验')
  await app.start({ offline: true })
  await app.page.getByText('网络异常，请检查网络并重试！').waitFor()
  expect(await app.mainPage.count()).toBe(0)
  await app.network('wifi')
  await app.mainPage.waitFor()
})

flow('pictures that are lost while the home tab loads come by themselves', async ({ app }) => {
  const { page } = app
  await page.route('**/media/*.webp', (route) => route.abort())
  await app.enter()
  await app.text('今晚让朔野打给你').waitFor()
  await page.unrouteAll()
  await page.getByRole('img', { name: '今晚让朔野打给你' }).waitFor()
})

flow(
  'the server asks for an account: the dialog logs in, and logging out leads back to the device',
  async ({ app }) => {
    const { page } = app
    await app.enter('立即体验')
    // A request of the app as it runs now would use the refusal up.
    await page.goto('about:blank')
    await app.server.fault('/api/v1/a/me', { status: 401, body: '{"code":100402}', times: 1 })
    await app.start()
    await page.getByRole('dialog').waitFor()
    await app.tap('QQ登录')
    await page.getByText('登录成功').waitFor()
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    expect(
      (await rows(app, 'lumaroo_loginprocess_popup')).map(({ action, source }) => [action, source]),
    ).toEqual([
      [1, 13],
      [2, 13],
      [5, 13],
    ])

    const devices = (await app.server.requests('/login/api/auth/v2/login/device')).length
    await page.evaluate(() => window.xinggang?.logOut?.())
    await expect.poll(() => app.server.requests('/login/api/auth/v2/login/device')).toHaveLength(devices + 1)
  },
)

flow('a delivered ad covers the third start, and its link lies over the main page', async ({ app }) => {
  await app.enter('立即体验')
  await app.phone((host) => host.remember('launch ads', 'image'))
  await app.start()
  await app.mainPage.waitFor()
  await app.start()
  await app.tap('广告')
  // The machine greets a newcomer with a free box.
  await app.tap('收下')
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  const leave = app.button('返回').first()
  await app.back()
  await leave.waitFor({ state: 'detached' })
  await app.mainPage.waitFor()
})
