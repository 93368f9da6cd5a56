import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'

interface OrderState {
  text: string
  colour: string
}

const orange = '#ff7d29'
const grey = '#8b8b8b'

const states: Record<number, OrderState> = {
  [OrderStatus.cancelled]: { text: '已取消', colour: orange },
  [OrderStatus.unpaid]: { text: '未支付', colour: orange },
  [OrderStatus.paid]: { text: '已支付', colour: orange },
  [OrderStatus.shipped]: { text: '已发货', colour: 'var(--accent)' },
  [OrderStatus.refunded]: { text: '已退款', colour: grey },
  [OrderStatus.returned]: { text: '已退货', colour: grey },
}

export const orderStateOf = (status: number | null): OrderState =>
  states[status ?? -1] ?? { text: '未知状态', colour: orange }
