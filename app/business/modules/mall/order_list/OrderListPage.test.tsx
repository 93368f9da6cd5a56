/*
 * Runs the order list page against the sandbox server and reads both the screen and the reports
 * sent. The tests cover paging to the end, the look of each state, copying, and what is reported
 * on closing. Reports are compared as whole lists, so an extra or missing row fails a test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const path = '/api/v2/u/mall/order/'
/**
 * Replaces the server's answer for the order path with the given orders, wrapped as the real list
 * is.
 */
const serve = (orders: unknown) => world.fault(path, { data: { my_order: orders } })
const rows = () => reported('lumaroo_me_order')
/**
 * The sum columns of a row that reports an opening or a copy, where no sums are passed.
 */
const nothing = { order_num: '', order_num_done: '', order_price: '' }

// Faults and recorded traffic must not outlive a test, or its expected rows would no longer match.
beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

test('all orders can be reached, and the fan leaves with their sum', async () => {
  const opened = await openPage('/goods_page/orderlist')
  const cards = page.getByRole('article')
  await expect.element(cards.first()).toBeVisible()
  const finger = new Finger()
  const end = page.getByText('已经滑到底部了')
  // Each swipe may bring another page. The limit of 50 keeps a list that never ends from hanging
  // the test; the expectation after the loop then fails instead.
  for (let swipes = 0; swipes < 50 && !end.query(); swipes++) {
    cards.last().element().scrollIntoView()
    await finger.down(200, 700)
    await finger.move(0, -200, 4)
    await finger.up()
  }
  await expect.element(end).toBeVisible()
  opened.close()
  // The sum covers every page loaded: 13 orders, 10 of them paid or shipped.
  expect(rows()).toEqual([
    { action: 1, ...nothing },
    { action: 3, order_num: '13', order_num_done: '10', order_price: '875.8' },
  ])
})

test('a card tells where its order stands, and only a shipped one where its parcel is', async () => {
  const order = (order_no: string, status: number, total_fee: number, quantity = 1) => ({
    order_no,
    status,
    total_fee,
    express_fee: 12.5,
    express_company: '海鸥速运',
    express_no: `HO${order_no}`,
    items: [{ name: '小夜灯', type: '暖光款', price: 5, quantity }],
  })
  // Order 2 has quantity 0, so its card shows no count. Status 60 isn't in the state table and
  // must fall back to 未知状态.
  await serve([order('1', 10, 5), order('2', 20, 10, 0), order('3', 30, 20.5), order('4', 60, 7)])
  const opened = await openPage('/goods_page/orderlist')
  const cards = page.getByRole('article')
  await expect.element(cards.nth(3)).toBeVisible()
  expect(cards.elements().map(({ textContent }) => textContent)).toEqual([
    '订单号：1未支付小夜灯类型:暖光款¥ 5.00x1合计:¥ 5.00（含运费12.5元）',
    '订单号：2已支付小夜灯类型:暖光款¥ 5.00合计:¥ 10.00（含运费12.5元）',
    '订单号：3已发货小夜灯类型:暖光款¥ 5.00x1合计:¥ 20.50（含运费12.5元）海鸥速运:HO3复制',
    '订单号：4未知状态小夜灯类型:暖光款¥ 5.00x1合计:¥ 7.00（含运费12.5元）',
  ])
  // The parcel row makes the shipped card 20 higher than the others.
  expect(cards.elements().map(({ clientHeight }) => clientHeight)).toEqual([200, 200, 220, 200])

  const copied: string[] = []
  // The first write reports failure and the second success, because the length is 1 and then 2
  // when compared.
  const clipboard = vi.spyOn(host.clipboard, 'write').mockImplementation(async (text) => {
    copied.push(text)
    return copied.length > 1
  })
  // A single shipped order means a single copy button, so the locator is unambiguous.
  const copy = page.getByRole('button', { name: '复制' })
  await copy.click()
  await told('复制失败，请长按选择')
  await copy.click()
  await told('快递单号已复制到剪切板')
  clipboard.mockRestore()
  expect(copied).toEqual(['HO3', 'HO3'])

  await page.getByRole('button', { name: '订单 3' }).click()
  expect(rootNavigator.top?.name).toBe('/goods_page/my_order_info')
  opened.close()
  // The opening row is skipped. Two taps on copying leave one row with action 2, as the refused
  // one isn't reported. Orders 2 and 3 count as done: 10 + 20.5 = 30.5; the 5 and 7 of the others
  // stay out.
  expect(rows().slice(1)).toEqual([
    { action: 2, ...nothing },
    { action: 3, order_num: '4', order_num_done: '2', order_price: '30.5' },
  ])
})

test('a fan without orders hears so, and one without an answer leaves no sum', async () => {
  await world.fault(path, { status: 500 })
  const failed = await openPage('/goods_page/orderlist')
  await expect.element(page.getByRole('button', { name: '重试' })).toBeVisible()
  failed.close()
  // The list never loaded, so closing adds no row with action 3.
  expect(rows()).toEqual([{ action: 1, ...nothing }])

  await world.clearFaults()
  await serve([])
  const empty = await openPage('/goods_page/orderlist')
  await expect.element(page.getByText('没有订单')).toBeVisible()
  empty.close()
  // An empty answer is still an answer, and is reported with zeros.
  expect(rows().at(-1)).toEqual({ action: 3, order_num: '0', order_num_done: '0', order_price: '0.0' })
})
