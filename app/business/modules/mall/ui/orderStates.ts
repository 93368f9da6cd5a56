interface OrderState {
  text: string
  colour: string
}

const orange = '#ff7d29'
const grey = '#8b8b8b'

/** By the number of `MyOrder.status`. */
const states: Record<number, OrderState> = {
  0: { text: '已取消', colour: orange },
  10: { text: '未支付', colour: orange },
  20: { text: '已支付', colour: orange },
  30: { text: '已发货', colour: 'var(--accent)' },
  40: { text: '已退款', colour: grey },
  50: { text: '已退货', colour: grey },
}

export const orderStateOf = (status: number | null): OrderState =>
  states[status ?? -1] ?? { text: '未知状态', colour: orange }
