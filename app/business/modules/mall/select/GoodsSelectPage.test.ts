/*
 * Walks through choosing an option and its number, then changes the goods on the server while the
 * page is open. It checks that the choice survives a new price and a smaller stock, and is dropped
 * when the option sells out.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { serviceLocator } from '#platform'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { GoodsModel } from '../goods/GoodsModel.ts'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const buy = button('立即购买')
/**
 * An output element has the role status; the last one is the number on this page.
 */
const figure = page.getByRole('status').last()
const actions = () => reported('lumaroo_product_choose').map(({ action }) => action)

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

test('the fan chooses as many as there are, and loses the choice only when it is gone', async () => {
  await openPage('/goods_page/detail', { id: 1 })
  await button('买TA').click()
  await expect.element(buy).toBeDisabled()
  // Without a choice the tap does nothing and isn't reported.
  await button('增加').click()
  await expect.element(figure).toHaveTextContent('0')
  await expect.element(button('海蓝款')).toBeDisabled()

  const rare = button('暖光款 · 加星空灯罩')
  await rare.click()
  // A tap on the chosen option is ignored, so action 2 appears once below.
  await rare.click()
  for (const [tap, count] of [
    ['减少', '1'],
    ['增加', '2'],
    ['增加', '2'],
  ]) {
    await button(tap).click()
    await expect.element(figure).toHaveTextContent(count)
  }
  await expect.element(page.getByText('¥ 119.00', { exact: true })).toBeVisible()
  // The minus at 1 and the second plus at the stock of 2 change nothing, yet both are reported.
  expect(actions()).toEqual([1, 2, 4, 3, 3])

  const goods = serviceLocator.get(GoodsModel)
  const serve = async (change: object) => {
    // The ids match the goods and option already chosen; otherwise the choice would be lost.
    const option = { id: 11, name: '暖光款 · 加星空灯罩', price: 120, image: 'a.webp', stock: 2, ...change }
    const lamp = {
      id: 1,
      name: '小夜灯',
      image: [{ image: 'a.webp' }],
      desc: '[{"image":"a"}]',
      sku: [option],
    }
    await world.fault('/api/v2/mall/detail', { data: lamp })
    await goods.refresh()
  }
  // The number is still 2 with 1 in stock, so buying waits for one tap on minus.
  await serve({ stock: 1 })
  await expect.element(page.getByText('¥ 120.00', { exact: true })).toBeVisible()
  await expect.element(buy).toBeDisabled()
  await button('减少').click()
  await expect.element(buy).toBeEnabled()
  await serve({ stock: 0 })
  await expect.element(figure).toHaveTextContent('0')
  await expect.element(buy).toBeDisabled()
  expect(page.getByText('¥ 120.00', { exact: true }).query()).toBeNull()
})
