/*
 * Sells goods in three steps: confirmation checks a choice and stores it in the fan's cart,
 * cart/order turns the stored purchase into an order, and the payment notice settles it with
 * status 20 or 40. Carts and addresses belong to a fan, while orders and sold counts belong to the
 * world, so fans draw on the same stock. Each step calls check again, because others may have
 * bought in between.
 */
import { addressOf, formOf, ok, pageOf, plain, refuse, withMedia } from '../answer.ts'
import { detailsOf, goods, optionsOf } from '../catalog/goods.ts'
import { isNewcomer } from '../catalog/newcomer.ts'
import {
  type Address,
  cents,
  expressFeeOf,
  firstAddress,
  type Order,
  orderJson,
  type Purchase,
  pastOrders,
} from '../catalog/orders.ts'
import { regions } from '../catalog/regions.ts'
import { dateTime, now } from '../catalog/time.ts'
import type { Area, Fan } from '../World.ts'

/**
 * Pieces paid for, by option id; the stock in the catalog itself isn't changed.
 */
const newSold = () => new Map<number, number>()
const newCart = (): { purchase: Purchase | null } => ({ purchase: null })
/**
 * The purchase is kept beside the order because the payment notice needs its option and quantity
 * to check and count the stock.
 */
const newOrders = (): { fan: Fan; purchase: Purchase; order: Order }[] => []
const noAddress = (): Address[] => []
const oneAddress = (): Address[] => [firstAddress]
/** The one used last comes first. */
const addressesOf = (fan: Fan) => fan.state(isNewcomer(fan) ? noAddress : oneAddress)

/** Goods, the way to an order, its payment and what was ordered. */
export const mall: Area = (server, world) => {
  const goodsOf = (id: number) => goods.find((each) => each.id === id)

  // A stock of 10 with 3 sold is sent as 7. Only paid orders are counted, so an unpaid one
  // reserves nothing.
  const optionsLeft = (product: (typeof goods)[number]) =>
    optionsOf(product).map((option) => ({
      ...option,
      stock: option.stock - (world.state(newSold).get(option.id) ?? 0),
      quantity: 0,
    }))

  /** The option with its goods, or why it can't be ordered. */
  function check({ goodsId, optionId, quantity }: Purchase) {
    const product = goodsOf(goodsId)
    const option = product && optionsLeft(product).find(({ id }) => id === optionId)
    if (!product || !option || product.status === 2) return { code: 11003, msg: '商品已下架' }
    // Written as a negation to catch NaN too, which Number makes of an unreadable quantity: both
    // NaN <= 0 and NaN > stock are false and would let it pass.
    if (!(quantity > 0) || quantity > option.stock) return { code: 11002, msg: '商品库存不足' }
    return { code: 0, option }
  }

  server.get('/api/v2/mall/detail', (c) => {
    const product = goodsOf(Number(c.req.query('id')))
    if (!product) return refuse(c, 11003, '商品已下架')
    const { tips, carousel, pictures } = detailsOf(product)
    return ok(c, {
      id: product.id,
      desc: withMedia(
        c,
        pictures.map((image) => ({ image })),
      ),
      image: carousel.map((image, index) => ({ id: index + 1, image })),
      name: product.name,
      price: product.price.toFixed(2),
      label: product.label,
      status: product.status,
      tips,
      sku: optionsLeft(product),
    })
  })

  server.get('/api/v2/launch_configs', (c) =>
    ok(c, { order_address: addressOf(c, world, '/files/regions.json') }),
  )
  server.get('/files/regions.json', (c) => plain(c, regions))

  server.post('/api/v2/u/mall/cart/confirmation', async (c) => {
    // The item "3,12,2" means two pieces of option 12 of goods 3. With no item, optionId and
    // quantity are undefined, so check finds no option and refuses.
    const [goodsId, optionId, quantity] = ((await formOf(c)).item ?? '').split(',').map(Number)
    const purchase = { goodsId, optionId, quantity }
    const { code, msg, option } = check(purchase)
    if (!option) return refuse(c, code, msg)
    const fan = world.fan(c)
    // cart/order takes no goods from the phone but reads them from here, so confirmation has to
    // come first. A new one replaces the last.
    fan.state(newCart).purchase = purchase
    const goodsFee = cents(option.price * quantity)
    return ok(c, {
      express_fee: expressFeeOf(goodsFee),
      total_fee: cents(goodsFee + expressFeeOf(goodsFee)),
      address: addressesOf(fan)[0] ?? null,
      cart_sku: [{ ...option, quantity }],
    })
  })

  server.post('/api/v2/u/mall/address/edit', async (c) => {
    const { name, mobile, province, city, district, code, address, is_default } = await formOf(c)
    if (![name, mobile, province, city, district, code, address].every(Boolean)) {
      return refuse(c, 100001, '请把收货信息填写完整')
    }
    const addresses = addressesOf(world.fan(c))
    // The id comes from the query, the rest from the form. Without a match the address counts as
    // new.
    const old = addresses.findIndex(({ id }) => String(id) === c.req.query('id'))
    // A new address gets the highest id plus one, so 1 and 4 lead to 5; the 0 makes the first id 1
    // when the list is empty. An edited address keeps its id but moves to the front, where
    // confirmation looks for the address to offer.
    const id = old < 0 ? Math.max(0, ...addresses.map((each) => each.id)) + 1 : addresses[old].id
    if (old >= 0) addresses.splice(old, 1)
    const place = { province, city, district, code, address }
    addresses.unshift({ id, name, mobile, ...place, is_default: Number(is_default) })
    return ok(c)
  })

  server.post('/api/v2/u/mall/cart/order', async (c) => {
    const fan = world.fan(c)
    const { purchase } = fan.state(newCart)
    if (!purchase) return refuse(c, 100001, '请重新选择商品')
    const { code, msg, option } = check(purchase)
    if (!option) return refuse(c, code, msg)
    // An address that the fan has just entered has no number yet on the phone.
    const { address_id } = await formOf(c)
    const addresses = addressesOf(fan)
    // "0" takes the front of the list, which is where address/edit puts what it has saved.
    const address = address_id === '0' ? addresses[0] : addresses.find(({ id }) => String(id) === address_id)
    if (!address) return refuse(c, 100002, '请填写收货地址')

    const orders = world.state(newOrders)
    // Orders are added here but not removed, so the last argument differs for each: after two
    // orders it is 3.
    const order = orderJson(address, purchase, now(), orders.length + 1)
    orders.unshift({ fan, purchase, order })
    // prepayid is the order number behind "wx". The payment notice is matched against the same
    // string, so the two must change together.
    return ok(c, {
      order_no: order.order_no,
      we_chat_map: {
        appid: 'wx0000000000000000',
        noncestr: crypto.randomUUID().replaceAll('-', ''),
        package: 'Sign=WXPay',
        partnerid: '1600000000',
        prepayid: `wx${order.order_no}`,
        sign: crypto.randomUUID().replaceAll('-', '').toUpperCase(),
        timestamp: String(now()),
      },
    })
  })

  /** WeChat's own server tells that the phone has paid. */
  server.post('/wechat/payments', async (c) => {
    const { prepay_id } = await formOf(c)
    const found = world.state(newOrders).find(({ order }) => `wx${order.order_no}` === prepay_id)
    if (!found) return c.body(null, 404)
    const { order, purchase } = found
    // Only status 10 can still be settled. A repeated notice gets the same 204 but doesn't count
    // the sale twice.
    if (order.status !== 10) return c.body(null, 204)
    // If two orders want the last piece, the one paid first gets status 20 and is counted as sold;
    // the other gets 40 and leaves the count alone.
    const isLeft = check(purchase).code === 0
    const sold = world.state(newSold)
    if (isLeft) sold.set(purchase.optionId, (sold.get(purchase.optionId) ?? 0) + purchase.quantity)
    Object.assign(order, { status: isLeft ? 20 : 40, paid_at: dateTime(now()) })
    return c.body(null, 204)
  })

  // The fan's new orders, latest first, and then the catalog's past ones unless the fan is a
  // newcomer. The status route searches the same list, so it finds past orders too.
  const ordersOf = (fan: Fan) => [
    ...world
      .state(newOrders)
      .filter((each) => each.fan === fan)
      .map(({ order }) => order),
    ...(isNewcomer(fan) ? [] : pastOrders),
  ]

  server.get('/api/v2/u/mall/order/status', (c) => {
    const order = ordersOf(world.fan(c)).find(({ order_no }) => order_no === c.req.query('order_no'))
    return order ? ok(c, { status: order.status }) : refuse(c, 100002, '没有找到这个订单')
  })

  server.get('/api/v2/u/mall/order/', (c) => {
    const size = Number(c.req.query('size') ?? 10)
    const list = pageOf(c, ordersOf(world.fan(c)), size)
    return ok(c, { my_order: list, page: Number(c.req.query('page') ?? 1), size })
  })
}
