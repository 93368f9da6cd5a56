import { expect } from 'vitest'
import { flow } from './app.ts'

const alarms = 'com.vendra.quillfern/alarm_clock_manager'

flow('an alarm is heard, unlocked, set, rings, is changed and deleted', async ({ app }) => {
  const { page } = app
  await app.enterAsked()

  await app.tap('明星闹铃，更多')
  const voice = app.button(/^试听 该起床啦/)
  await app.tap(voice)
  await app.network('none')
  await app.tap('立即解锁')
  await app.text('解锁失败').waitFor()
  await app.network('wifi')
  await app.tap(voice)
  await app.tap('立即解锁')
  await app.tap(page.getByRole('dialog').getByRole('button', { name: '试听' }))

  // The first one costs nothing.
  await app.tap(app.button('设置').nth(1))
  const hours = page.getByLabel('时', { exact: true })
  const hour = (Number(await hours.inputValue()) + 1) % 24
  await hours.selectOption(String(hour).padStart(2, '0'))
  await app.tap('周一')
  await app.tap('保存')
  await app.answer(/使用以下权限/, '允许')
  await page.getByRole('heading', { name: '设置成功' }).waitFor()

  await app.tap('phone')
  await app.tap('Ring')
  await app.tap('phone')
  const ringing = page.getByRole('dialog', { name: '该起床啦，船要开了' })
  await ringing.locator('img').waitFor()
  expect(await ringing.getByText(/文件打不开/).count()).toBe(0)
  await app.answer('该起床啦，船要开了', '停止')
  await app.tap('关闭')

  // What is set on the phone needs no network.
  await app.network('none')
  await app.tap('我的闹钟')
  const own = app.button(/ 周一 该起床啦/)
  await app.tap(own)
  await app.tap('周六')
  await app.tap('保存')
  await app.tap('关闭')
  await app.tap(/ 周一、周六 该起床啦/)
  await app.tap('删除')
  await app.tap('确定')
  await page.getByRole('article').waitFor({ state: 'detached' })

  const [set, changed, deleted] = (await app.calls(alarms)).filter(({ method }) => !method.startsWith('get'))
  expect([set.method, changed.method, deleted.method]).toEqual([
    'createOrUpdateAlarm',
    'updateAlarmClock',
    'deleteAlarmClock',
  ])
  expect(set.args).toMatchObject({ triggerHour: hour, repeat: '1,', isClosed: false })
  expect(changed.args).toMatchObject({ triggerHour: hour, repeat: '1,6,' })
  expect(await app.server.requests('/api/v1/a/alarm/unlock')).toHaveLength(1)
})
