import { expect } from 'vitest'
import { flow } from './app.ts'

flow('a newcomer looks around, logs in for a task, and is paid once', async ({ app }) => {
  const { page } = app
  await app.enter('立即体验')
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
  await app.text(/服务器开小差了/).waitFor()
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
})
