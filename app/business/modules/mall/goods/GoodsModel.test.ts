/*
 * Feeds GoodsModel with made-up server answers and checks what it keeps, drops or ignores. Each
 * test starts with a new model set to goods 1, and most replace the sandbox's answer through
 * `serve`. The cases cover incomplete data, refusals, late answers and the price text.
 */
import { beforeEach, expect, test } from 'vitest'
import { MallRequest } from '#business/api/mall/MallRequest.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { GoodsModel } from './GoodsModel.ts'

const path = '/api/v2/mall/detail'
const option = { id: 10, name: '暖光款', price: 20, image: 'a.webp', stock: 5 }
/**
 * Valid on the whole, with a few broken pictures that must be left out. `desc` is a list written
 * as text inside the JSON.
 */
const lamp = {
  id: 1,
  name: '小夜灯',
  status: 1,
  image: [null, { image: '' }, { image: 'a.webp' }],
  desc: '[{"image":"b.webp"},{"image":""}]',
  sku: [option],
}
/**
 * The code stays 0, so a message given here makes a refusal that calls itself a success.
 */
const serve = (data: unknown, msg = '') => world.fault(path, { body: JSON.stringify({ code: 0, msg, data }) })

let model: GoodsModel
beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  model = new GoodsModel(new MallRequest())
  model.reset(1)
})

test('what is incomplete is left out, and goods without anything left are gone', async () => {
  await serve(lamp)
  expect((await model.refresh()).data).toBe(model.goodsDetail)
  expect(model.goodsDetail).toMatchObject({ swipes: ['a.webp'], detailImages: ['b.webp'], isSellOut: false })
  model.buy({ productId: 1, skuId: 10, num: 2 })
  expect(model.buyItemBean?.name).toBe('暖光款')

  // Each of these spoils the only option in one field.
  const missing = [{ id: 0 }, { name: '' }, { price: 0 }, { image: '' }, { stock: -1 }, { stock: null }]
  // The first case leaves no option; the others take away the pictures, the id or the name,
  // without which goods aren't valid.
  const gone = [
    { sku: [null, ...missing.map((change) => ({ ...option, ...change }))] },
    { image: null },
    { desc: 'no list' },
    { desc: '[{"image":"b.webp"},{"image":7}]' },
    { id: 0 },
    { name: '' },
  ]
  // The change stands on both sides, so a failure names its case.
  for (const change of gone) {
    await serve({ ...lamp, ...change })
    expect([change, (await model.refresh()).data, model.goodsDetail]).toEqual([change, null, null])
  }
})

test('a refusal keeps the goods, also one that calls itself a success or gives no reason', async () => {
  await serve(lamp)
  await model.refresh()
  const before = model.goodsDetail
  await serve({ ...lamp, name: '台灯' }, '请稍后')
  expect((await model.refresh()).data).toBeNull()
  await world.fault(path, { body: '{"code":11003,"msg":""}' })
  expect((await model.refresh()).data).toBeNull()
  expect(model.goodsDetail).toBe(before)
})

test('an answer for goods that the fan has left changes nothing', async () => {
  // The request remembers id 1; the reset to 2 comes before its answer, which is then thrown away.
  const late = model.refresh()
  model.reset(2)
  expect([(await late).data, model.goodsDetail]).toEqual([null, null])
})

// In `[20, '99', 25]` the sold-out 99 doesn't count, but in `['30', '20']` the first option does,
// so that a price remains. Prices 0.0009 apart show as one, while 0.002 apart still make a range.
// 1.005 gives 1.00 because its binary value lies just below.
test.for([
  [[20], '¥ 20.00'],
  [[30, 20, 25], '¥ 20.00~30.00'],
  [['30', 20, 25], '¥ 20.00~30.00'],
  [[20, '99', 25], '¥ 20.00~25.00'],
  [['30', '20'], '¥ 30.00'],
  [[10, 10.0009], '¥ 10.00'],
  [[10, 10.002], '¥ 10.00~10.00'],
  [[0.125, 1.005], '¥ 0.13~1.00'],
] as const)('options at %j cost %s (as texts: sold out)', async ([prices, text]) => {
  const sku = prices.map((price) => ({
    ...option,
    price: Number(price),
    stock: typeof price === 'string' ? 0 : 1,
  }))
  await serve({ ...lamp, sku })
  await model.refresh()
  expect(model.goodsDetail?.priceStrWithFlag).toBe(text)
})
