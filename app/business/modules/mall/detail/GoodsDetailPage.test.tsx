/*
 * Opens the detail page in a browser against the sandbox and follows a fan through login and
 * purchase, through failed loads, and back from other goods. Faults on the detail path stand for
 * the server's refusals. Besides what is on the screen, the tests check the reported rows, so the
 * order of steps within a test matters.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { LoginType } from '#login'
import { rootNavigator } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const path = '/api/v2/mall/detail'
const title = (name: string) => page.getByRole('heading', { level: 1, name })
const buy = page.getByRole('button', { name: '买TA' })
/**
 * A function, since rows are added while a test runs.
 */
const rows = () => reported('lumaroo_product_detail')

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

test('a fan looks at goods, logs in, and goes on to choose', async () => {
  ReportHolder.goodsDetailReport.setSource(2)
  const opened = await openPage('/goods_page/detail', { id: '1' })
  await expect.element(title('澜澜「灯塔值班」小夜灯')).toBeVisible()
  await expect.element(page.getByText('¥ 89.00~119.00')).toBeVisible()

  // A device login is no account: the tap is reported with login 2 and opens the dialog.
  await logIn(LoginType.device)
  const asked = vi.spyOn(LoginHelper, 'openLoginDialog')
  // Closes the dialog at once as a failed login, which brings the toast.
  asked.mockImplementation(({ onClose }) => onClose(false))
  await buy.click()
  await told('登录失败，请稍后重试')
  expect(asked.mock.calls[0][0]).toMatchObject({ title: '登录后即可购买', cancelable: true })

  await logIn()
  await buy.click()
  expect(rootNavigator.top?.name).toBe('/goods_page/select')
  // Closing the page adds the last row, action 3.
  opened.close()
  const goods = { product_id: '1', product_title: '澜澜「灯塔值班」小夜灯', product_price: '89.00~119.00' }
  expect(rows()).toEqual([
    { action: 1, source: 2, ...goods, login: 0 },
    { action: 2, source: 2, ...goods, login: 2 },
    { action: 2, source: 2, ...goods, login: 1 },
    { action: 3, source: 2, ...goods, login: 0 },
  ])
})

test('goods that failed to load are shown after a retry, and gone ones no more', async () => {
  await world.fault(path, { code: 11003, msg: '商品正在补货' })
  await openPage('/goods_page/detail', { id: 1 })
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  await expect.element(page.getByText('商品正在补货')).toBeVisible()
  // Nothing was shown yet, so no row may say so; the retry below brings the first.
  expect(rows()).toEqual([])
  await world.clearFaults()
  await retry.click()
  await expect.element(buy).toBeEnabled()
  expect(rows()).toMatchObject([{ action: 1 }])

  const pull = async () => {
    const finger = new Finger()
    await finger.down(200, 300)
    await finger.move(0, 200)
    await finger.up()
  }
  // A failed reload leaves the loaded goods in place, and they can still be bought.
  await world.fault(path, { status: 500 })
  await pull()
  await told('服务器开小差了，请稍后重试')
  await expect.element(buy).toBeEnabled()
  // A success without goods means they are gone: the model drops them, the page clears its copy,
  // and the retry button takes the place of the buy button.
  await world.fault(path, { data: null })
  // The pull is repeated until the retry button appears, so one that has no effect doesn't fail
  // the test.
  await vi.waitFor(async () => {
    await pull()
    expect(retry.query()).not.toBeNull()
  })
  expect(buy.query()).toBeNull()
})

test('back from other goods, the fan buys what they see', async () => {
  await openPage('/goods_page/detail', { id: 1 })
  await expect.element(buy).toBeEnabled()
  const other = RouteManager.instance.jumpWithParams('/goods_page/detail', { id: 10 })
  await expect.element(title('朔野 徽章 · 不爱拍照款')).toBeVisible()
  await expect.element(page.getByText('售罄')).toBeVisible()
  await expect.element(buy.last()).toBeDisabled()
  // The reload on coming back fails too, so the purchase can rest only on the copy that the page
  // gives back to the model.
  await world.fault(path, { status: 500 })
  other?.close()
  await expect.element(title('澜澜「灯塔值班」小夜灯')).toBeVisible()
  await buy.click()
  // An option of goods 1, which proves that the choice isn't about goods 10.
  await expect.element(page.getByRole('button', { name: '暖光款', exact: true })).toBeVisible()
})
