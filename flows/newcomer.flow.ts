import { chromium } from 'playwright'
import { expect } from 'vitest'
import type { Platform } from '#platform'
import { App, flow } from './app.ts'
import { makeOldestIphone, oldestChromium } from './olderPhones.ts'

const older = await oldestChromium()

flow('a newcomer looks around, logs in for a task, and is paid once', ({ app }) => lookAround(app, 'android'))

flow.skipIf(older === null)('the same in the oldest web view that an Android phone may have', async () => {
  const args = ['--no-sandbox', '--no-zygote', '--disable-gpu']
  const browser = await chromium.launch({ executablePath: older!, args })
  try {
    await lookAround(await App.install(browser), 'android')
  } finally {
    await browser.close()
  }
})

flow('the same on the oldest iPhone', async ({ app }) => {
  await makeOldestIphone(app.page.context())
  await lookAround(app, 'ios')
})

flow('a phone that is older still says what to update', async ({ app }) => {
  await app.page.addInitScript(() => Reflect.deleteProperty(window, 'OffscreenCanvas'))
  await app.start()
  await app.page.getByText('请升级到iOS 16.4').waitFor()
  expect(await app.page.locator('#root').count()).toBe(0)
})

async function lookAround(app: App, platform: Platform): Promise<void> {
  const { page } = app
  await app.enter('立即体验', platform)
  // What one tab shows may not lie under another.
  await app.tap('明星定制')
  await app.tap(app.mainPage)
  await app.tap('领澄悦能量')

  // A guest can't keep energy.
  const bubble = app.button('领取澄悦能量').first()
  await app.tap(bubble)
  await page.getByRole('heading', { name: '登录后即可领取' }).waitFor()
  await app.tap('关闭')

  await app.tap(/^去登录/)
  await app.tap('QQ登录')
  await app.text(/^ID:/).waitFor()
  await app.tap('返回')

  const claim = app.button(/^立即领取 \+100/)
  await claim.waitFor()
  await app.network('none')
  await app.tap(claim)
  await app.text(/网络连接失败/).waitFor()
  await app.network('wifi')
  await app.tap(claim)
  await app.button('澄悦能量 1380').waitFor()
  await app.button(/^已完成 \+100/).waitFor()

  await app.tap(bubble)
  await app.button('澄悦能量 1388').waitFor()

  const claims = await app.server.requests('/api/v1/u/task/reward')
  expect(claims.map(({ body }) => new URLSearchParams(body).get('task_id'))).toEqual(['1'])
  const logins = (await app.calls('com.vendra.login/method', 'login')).map(({ args }) => args)
  expect(logins).toEqual([{ type: 256 }, { type: 258 }])
}
