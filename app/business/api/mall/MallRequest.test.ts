/*
 * Takes goods through the whole purchase in the sandbox: detail, confirmation, order, payment and
 * order list. The steps lean on state held by the server, since an order names no goods and takes
 * those confirmed last, so their order within a test matters. The payment status tells how it
 * ended: 10 unpaid, 20 paid, 40 for money that came too late.
 */
import { beforeEach, expect, test } from 'vitest'
import { CityBean } from '#business/bean/mall/CityBean.ts'
import { GoodsDetailImageBean } from '#business/bean/mall/GoodsDetailImageBean.ts'
import { OrderInfo } from '#business/bean/mall/OrderInfo.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { listOf } from '#platform'
import { logIn, world } from '#sandbox/testing.ts'
import { CustomPageRequest } from '../custom_page/CustomPageRequest.ts'
import { MallRequest } from './MallRequest.ts'
import { OrderAPi } from './OrderAPi.ts'

beforeEach(async () => {
  // These tests use up stock and add orders and addresses, so a full reset keeps one test from
  // changing what the next one counts on.
  await world.reset({ all: true })
  await logIn()
})

const mall = new MallRequest()
/**
 * With id 0 the edit call adds an address; the order test then finds it under id 2.
 */
const home = {
  id: 0,
  receiverName: '小满',
  phoneNum: '13900000000',
  province: '福建省',
  city: '厦门市',
  district: '思明区',
  code: '350203',
  address: '海边路 1 号',
  isDefault: true,
}

/** Orders and pays; answers what the server then says of it. */
async function buy(pay = true) {
  // No goods are passed here, so orderPageData must have succeeded before.
  const { orderNo, weChatMap } = (await mall.orderCommit({ addressId: 0 })).data ?? {}
  if (pay) await LoginHelper.payWaitAble(new OrderInfo({ orderNo, args: weChatMap }))
  return { orderNo, status: (await mall.payResult({ orderNo: `${orderNo}` })).data?.status }
}

test('all goods can be looked at, and those on sale have something to choose unless it is gone', async () => {
  const request = new CustomPageRequest()
  const lists = await Promise.all([1, 2].map((pageId) => request.customPage({ pageId })))
  for (const goods of lists.flatMap(({ data }) => data?.products ?? [])) {
    const { data } = await mall.goodsDetail({ id: Number(goods?.id) })
    expect(data).toMatchObject({ name: goods?.name, status: goods?.status, price: goods?.price?.toFixed(2) })
    const isLeft = data?.sku?.some((option) => Number(option?.stock) > 0)
    // Goods 15 are on sale with no stock left, the one exception to status 1 meaning that
    // something can be chosen.
    expect(isLeft).toBe(goods?.status === 1 && goods.id !== 15)
    // The description is JSON text inside the JSON answer, so it has to be parsed once more.
    const pictures = listOf(GoodsDetailImageBean).fromJson(JSON.parse(data?.desc ?? ''))
    expect(pictures.length).toBeGreaterThan(0)
    expect([...pictures, ...(data?.image ?? [])].every((each) => URL.canParse(each?.image ?? ''))).toBe(true)
  }
})

test('an order is confirmed, sent to a new address, paid and listed', async () => {
  const option = (await mall.goodsDetail({ id: 4 })).data?.sku?.[1]
  const purchase = { productId: 4, skuId: Number(option?.id), num: 2 }
  const confirmed = (await mall.orderPageData(purchase)).data
  expect(confirmed?.cartSku?.[0]).toMatchObject({ id: option?.id, quantity: 2 })
  // The express fee is added once, not per piece: two at 50 with a fee of 10 make 110.
  expect(confirmed?.totalFee).toBe(Number(option?.price) * 2 + Number(confirmed?.expressFee))

  expect((await mall.editAddress(home)).success).toBe(true)
  const [{ body, query }] = await world.requests('/api/v2/u/mall/address/edit')
  expect(query[0]).toEqual(['id', '0'])
  expect(new URLSearchParams(body).get('is_default')).toBe('1')
  expect((await mall.orderPageData(purchase)).data?.address).toMatchObject({ id: 2, district: '思明区' })

  // One confirmation serves both orders. The first stays unpaid at 10, the second is paid and
  // reaches 20, and as the newest comes first the list below starts with [20, 10].
  expect((await buy(false)).status).toBe(10)
  const { orderNo, status } = await buy()
  expect(status).toBe(20)
  const orders = (await OrderAPi.orderList(1, 10)).data?.myOrder
  expect(orders?.map((order) => order.status).slice(0, 2)).toEqual([20, 10])
  expect(orders?.[0]).toMatchObject({
    orderNo,
    city: '厦门市',
    items: [{ type: option?.name, quantity: 2 }],
    totalFee: confirmed?.totalFee,
  })
  const rest = await Promise.all([2, 3].map((page) => OrderAPi.orderList(page, 10)))
  expect(rest.map(({ data }) => Number(data?.myOrder?.length) > 0)).toEqual([true, false])
})

test('what is sold out can’t be ordered, and who pays too late gets the money back', async () => {
  const { sku } = (await mall.goodsDetail({ id: 1 })).data ?? {}
  const rare = sku?.find((option) => option?.stock === 2)
  const order = async (num: number, productId = 1) =>
    (await mall.orderPageData({ productId, skuId: Number(rare?.id), num })).code
  // Three pieces of an option with two left are refused with 11002, and goods that don't exist
  // with 11003.
  expect([await order(3), await order(1, 99)]).toEqual([11002, 11003])

  await order(2)
  // Two orders compete for the last two pieces. This one waits unpaid while buy() orders and pays
  // for the same goods, so the payment that follows finds nothing left.
  const { weChatMap, orderNo } = (await mall.orderCommit({ addressId: 1 })).data ?? {}
  expect((await buy()).status).toBe(20)
  await LoginHelper.payWaitAble(new OrderInfo({ args: weChatMap }))
  expect((await mall.payResult({ orderNo: `${orderNo}` })).data?.status).toBe(40)
})

test('the region file leads from each province to its cities and districts', async () => {
  const address = (await mall.provinceJson()).data?.orderAddress
  const regions = listOf(CityBean, 'refuse').fromJson(await (await fetch(`${address}`)).json())
  expect(regions.find(({ code }) => code === home.code)).toMatchObject({ name: '思明区', level: 3 })
  // The file is a flat list, where a city follows its province and a district its city. A level
  // may thus rise by one at most: 1 to 2 passes, 1 to 3 would be a district without a city.
  // Starting from 3 lets the first region have any level.
  let before = 3
  for (const { level } of regions) {
    expect(Number(level) - before).toBeLessThanOrEqual(1)
    before = Number(level)
  }
})
