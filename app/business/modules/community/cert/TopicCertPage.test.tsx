import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { rootNavigator } from '#platform'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

const phone = page.getByPlaceholder('请输入手机号')
const code = page.getByPlaceholder('请输入6位数字验证码')
const getCode = page.getByRole('button', { name: '获取验证码' })
const confirm = page.getByRole('button', { name: '确认' })
const error = page.getByRole('alert')
const requests = async () => (await world.requests()).filter(({ path }) => path.includes('/mobile/'))
const rows = () => reported('lumaroo_bind_phone_number').map(({ action }) => action)

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  host.traffic.length = 0
  host.person = null
  ReportHolder.topicCertReport.init(1)
})

test('a fan gets a code, mistypes it once, and has the phone bound', async () => {
  const log = vi.spyOn(console, 'log')
  const see = vi.fn()
  host.person = { see, ask: async ({ otherwise }) => otherwise, give: async () => {}, leave: () => {} }
  const opened = await openPage('/topic/cert')
  await phone.fill('12345')
  await getCode.click()
  await expect.element(error).toHaveTextContent('手机号输入错误，请检查')
  expect(await requests()).toEqual([])

  await phone.fill('13800000000')
  await expect.element(error).toHaveTextContent('')
  await getCode.click()
  await expect.element(page.getByText(/^(60|59)s后再次获取$/)).toBeVisible()
  expect(see).toHaveBeenCalledExactlyOnceWith('【澄悦星港】验证码 246810', 15)
  vi.spyOn(ServerClock, 'now').mockReturnValue(ServerClock.now() + 30_000)
  await expect.element(page.getByText(/^(30|29)s后再次获取$/)).toBeVisible()
  vi.mocked(ServerClock.now).mockRestore()

  await code.fill('00000')
  await expect.element(confirm).toBeDisabled()
  await code.fill('000000')
  await confirm.click()
  await expect.element(error).toHaveTextContent('您输入的手机号或验证码不正确，请检查重试')
  await code.fill('246810')
  await confirm.click()
  await opened.closed
  await told('绑定成功')
  await vi.waitFor(() => expect(rows()).toEqual([1, 2, 7, 2, 6, 3, 5, 3, 8, 4]))
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/13800000000|246810/)
})

test.each([
  [100001, '手机号输入错误，请检查'],
  [603, '今日验证码获取次数已达上限，明天再来吧'],
  [700, '您获取的验证码尚在有效期内，请勿频繁操作'],
  [42, '服务器开小差了，请稍后重试'],
])('refusal %i of a code', async (refusal, text) => {
  await world.fault('/api/v1/u/user/mobile/sms_send', { code: refusal, msg: 'no' })
  await openPage('/topic/cert')
  await phone.fill('13800000000')
  await getCode.click()
  await expect.element(error).toHaveTextContent(text)
  await expect.element(getCode).toBeVisible()
})

test('an answer that comes after the fan has left closes no other page', async () => {
  const letGo = await world.hold('/api/v1/u/user/mobile/sms_cert')
  const opened = await openPage('/topic/cert')
  await phone.fill('13800000000')
  await code.fill('246810')
  await confirm.click()
  opened.close()
  const other = rootNavigator.push(() => null)
  await Promise.all([told('绑定成功'), letGo()])
  expect(other.isOpen).toBe(true)
})
