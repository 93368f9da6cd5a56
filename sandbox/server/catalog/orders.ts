import { goods, optionsOf } from './goods.ts'
import { dateTime, hoursAgo } from './time.ts'

export const expressFeeOf = (goodsFee: number) => (goodsFee >= 99 ? 0 : 8)
export const cents = (yuan: number) => Math.round(yuan * 100) / 100

/** Where the fan has always had things sent. */
export const firstAddress = {
  id: 1,
  name: '林小满',
  mobile: '13800001234',
  province: '浙江省',
  city: '杭州市',
  district: '西湖区',
  code: '330106',
  address: '晚风路 12 号 3 幢 502 室',
  is_default: 1,
}
export type Address = typeof firstAddress

export interface Purchase {
  goodsId: number
  optionId: number
  quantity: number
}

/** An order that isn't paid yet. */
export function orderJson(address: Address, purchase: Purchase, orderedAt: number, number: number) {
  const { goodsId, optionId, quantity } = purchase
  const product = goods.find(({ id }) => id === goodsId)!
  const { image, name, price } = optionsOf(product).find(({ id }) => id === optionId)!
  const { id, is_default, ...to } = address
  const expressFee = expressFeeOf(price * quantity)
  return {
    ...to,
    items: [{ discounted_price: 0, image, name: product.name, price, quantity, type: name }],
    express_company: '',
    express_no: '',
    delivery_at: '',
    order_no: dateTime(orderedAt).replaceAll(/\D/g, '') + String(number).padStart(4, '0'),
    status: 10,
    total_fee: cents(price * quantity + expressFee),
    discount_fee: 0,
    express_fee: expressFee,
    paid_at: '',
    payment_gateway: 'wechat',
  }
}
export type Order = ReturnType<typeof orderJson>

type Row = [daysAgo: number, status: number, optionId: number, quantity: number]

const rows: Row[] = [
  [2, 30, 10, 1],
  [6, 20, 81, 2],
  [15, 30, 30, 1],
  [21, 0, 170, 1],
  [34, 30, 51, 1],
  [48, 40, 160, 1],
  [63, 30, 41, 2],
  [80, 30, 140, 1],
  [97, 50, 150, 1],
  [120, 30, 131, 1],
  [151, 30, 20, 1],
  [188, 30, 110, 1],
  [230, 30, 60, 3],
]

/** What the fan ordered before, the latest first. */
export const pastOrders = rows.map(([days, status, optionId, quantity], index) => {
  const orderedAt = hoursAgo(days * 24 + 3)
  const purchase = { goodsId: Math.floor(optionId / 10), optionId, quantity }
  const order = orderJson(firstAddress, purchase, orderedAt, 4021 - index * 97)
  const isSent = status === 30 || status === 50
  return {
    ...order,
    status,
    paid_at: status === 0 ? '' : dateTime(orderedAt + 95),
    ...(isSent && {
      express_company: '海鸥速运',
      express_no: `HO${order.order_no.slice(2, 14)}`,
      delivery_at: dateTime(orderedAt + 26 * 3600),
    }),
  }
})
