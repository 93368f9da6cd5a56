/*
 * Drives the shop in a browser against a sandbox world, from opening the page to the reports it
 * leaves. Three tests start from openExchange, which opens one rate's dialog with a chosen number
 * of coins; the other two open the page themselves, because they must change the answer for the
 * rates first. world.fault sets what a path answers, world.requests tells what was sent, and rows
 * gives the shop's reports in order. The tests rely on the reset before each of them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { host, openPage, takeReported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const ratesPath = '/api/v1/a/pay/exchange_rates'
const exchangePath = '/api/v1/u/pay/exchange'
const text = (content: string) => page.getByText(content, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })
const count = page.getByRole('textbox', { name: '兑换数量' })

const rows = () => takeReported(/^(store|energy_num)/)

beforeEach(async () => {
  await world.reset({ all: true })
  // Empties the array in place, so whoever else holds it sees it emptied too.
  host.traffic.length = 0
})

/** Opens the shop with a balance, and its dialog for 6 coins a piece. */
async function openExchange(coins = 66.5) {
  await openPage('/shop_page/main', { from: '8' })
  await expect.element(text('+66')).toBeVisible()
  const user = serviceLocator.get(UserModel)
  await user.refreshUserInfo()
  // Set after the refresh, which would otherwise overwrite it with the server's balance.
  user.coin = coins
  await text('+66').click()
  await expect.element(count).toBeVisible()
}

test('coins become energy, which flies to its balance', async () => {
  await openExchange()
  await button('增加').click()
  // One press of plus makes the count 2, and 2 × 66 is 132.
  await expect.element(text('132')).toBeVisible()
  await button('立即兑换').click()
  await told('兑换成功')
  expect((await world.requests(exchangePath)).map(({ body }) => body)).toEqual(['rate_id=2&num=2'])
  // The burst takes all taps, and is gone by itself.
  expect(rootNavigator.top?.name).toBeNull()
  await expect.element(text('1412')).toBeVisible()
  // 66.5 coins less 2 × 6.
  await expect.element(text('54.5')).toBeVisible()
  await isOn('/shop_page/main')
  // The 8 that ends the store rows is the `from` given in openExchange. 'energy_num 3' precedes
  // 'store 4' because confirm closes the dialog and reports at once, before the code waiting for
  // the count goes on.
  expect(rows()).toEqual([
    'store 1 9999 0 8',
    'store 2 2 2 8',
    'energy_num 1 0 2',
    'energy_num 4 0 2',
    'energy_num 3 0 2',
    'store 4 2 2 8',
    'energy_num 6 12 2',
  ])
})

test('an exchange that brought nothing shows what is left of the coins', async () => {
  await openExchange()
  const user = serviceLocator.get(UserModel)
  await world.fault(exchangePath, { code: 100002 })
  // The server doesn't hold 70, so 66.5 can come back only if the balance is fetched after the
  // failure.
  user.coin = 70
  await button('立即兑换').click()
  await expect.element(text('啊！兑换失败啦！')).toBeVisible()
  await vi.waitFor(() => expect(user.coin).toBe(66.5))
  await button('关闭').click()
  await expect.element(text('啊！兑换失败啦！')).not.toBeInTheDocument()
})

test('the count stays what can be exchanged at once', async () => {
  // Enough for the largest count: 9999 × 6 is 59,994 coins.
  await openExchange(1_000_000)
  await count.fill('007')
  await expect.element(count).toHaveValue('7')
  await count.fill('')
  await button('立即兑换').click()
  await told('请输入有效值')
  await button('减少').click()
  await expect.element(count).toHaveValue('1')
  await count.fill('')
  // Leaving the empty field puts 1 back.
  await userEvent.tab()
  await expect.element(count).toHaveValue('1')
  await count.fill('12345')
  await told('每次最多只能兑换9999份哦!')
  await expect.element(count).toHaveValue('9999')
  // The click that follows is the element's own click(), which sends no mousedown and moves no
  // focus, so the cap must hold before the field is left.
  await count.fill('12345')
  ;(button('立即兑换').element() as HTMLElement).click()
  await expect.element(text('啊！兑换失败啦！')).toBeVisible()
  expect((await world.requests(exchangePath)).map(({ body }) => body)).toEqual(['rate_id=2&num=9999'])
})

test('what the coins just pay for can be had, and nothing dearer', async () => {
  const rate = { id: 5, from_amount: 0.1, to_amount: 1, icon: '' }
  await world.fault(ratesPath, { data: [rate] })
  await openPage('/shop_page/main')
  await expect.element(text('+1')).toBeVisible()
  await text('+1').click()
  // The dialog is open by now and has to follow the new balance.
  await world.fault('/api/v1/a/me', { data: { balance_info: [{ type: 'coin', balance: 0.3 }] } })
  await serviceLocator.get(UserModel).refreshUserInfo()
  await expect.element(text('0.3个')).toBeVisible()
  await count.fill('4')
  await button('立即兑换').click()
  await told('澄悦币不足')
  // In floating point 3 × 0.1 is 0.30000000000000004, so a bare comparison with 0.3 would refuse a
  // price the coins just meet.
  await count.fill('3')
  await button('立即兑换').click()
  // The price fits; this rate the server doesn't know.
  await expect.element(text('啊！兑换失败啦！')).toBeVisible()
  expect(rows()).toContain('store 3 5 2 0')
})

test('without a network the stall can be asked again', async () => {
  // Fails once, so the retry gets the usual rates.
  await world.fault(ratesPath, { status: 500, times: 1 })
  await openPage('/shop_page/main')
  await button('重试').click()
  await expect.element(text('+380')).toBeVisible()
})
