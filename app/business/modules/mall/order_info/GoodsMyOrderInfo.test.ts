/*
 * Opens the order info page with a hand-made order and checks its address, amounts, copying and
 * state names. No server is asked, since the page draws the order it is given.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { MyOrder } from '#business/bean/mall/MyOrder.ts'
import { host, openPage } from '#sandbox/testing.ts'

const order = {
  order_no: '2021051821',
  status: 30,
  province: '浙江省',
  city: '杭州市',
  district: '',
  address: '晚风路 12 号',
  express_fee: 0,
  total_fee: 89,
  express_no: 'HO1',
  items: [{ name: '小夜灯', type: '暖光款', price: 89, quantity: 1 }],
}
const open = (change: object = {}) =>
  openPage('/goods_page/my_order_info', { order: MyOrder.fromJson({ ...order, ...change }) })

test('an order tells where it goes and what it cost, and its numbers can be copied', async () => {
  await open()
  for (const text of ['浙江省杭州市晚风路 12 号', '¥ 0.00', '类型: 暖光款']) {
    await expect.element(page.getByText(text, { exact: true })).toBeVisible()
  }
  // The fixture has no payment time, delivery time or express company, which makes three
  // placeholders.
  expect(page.getByText('- -').elements()).toHaveLength(3)
  // Both the order number and the express number have a copy button; the last one belongs to the
  // express number.
  await page.getByRole('button', { name: '复制' }).last().click()
  expect(host.calls('clipboard', 'write').map(({ args }) => args)).toEqual(['HO1'])
})

test.for([
  [0, '已取消'],
  [10, '未支付'],
  [20, '待发货'],
  [30, '已发货'],
  [40, '已退款'],
  [50, '已退货'],
] as const)('state %i reads %s', async ([status, text]) => {
  // Without items the page leaves out the goods and still shows the state.
  await open({ status, items: null })
  await expect.element(page.getByText(text, { exact: true })).toBeVisible()
})
