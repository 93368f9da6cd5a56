import type { OrderInfo } from '#business/bean/mall/OrderInfo.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login, type PayState } from '#login'
import { lifecycle } from '#platform'

/** How long WeChat's word may take once the fan is back. */
const patience = 3000
/** How long WeChat may take to open. */
const opening = 3000

export interface WeChatPayment {
  /** Null when WeChat came back without a word, or nobody waits for one any longer. */
  state: Promise<PayState | null>
  /** It was called a moment ago. */
  readonly isOpening: boolean
  /** For a fan who still sees the app: WeChat takes long, or never opened. */
  callAgain: () => void
  stopWaiting: () => void
}

export function payByWeChat(order: OrderInfo): WeChatPayment {
  let calledAt = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  let end: (state: PayState | null) => void = () => {}
  const state = new Promise<PayState | null>((resolve) => {
    end = resolve
  })
  const call = () => {
    calledAt = performance.now()
    LoginHelper.pay(order, { listener: end })
  }
  const stopWaiting = () => end(null)
  const stopWatching = lifecycle.onChange((state) => {
    clearTimeout(timer)
    if (state === 'foreground') timer = setTimeout(stopWaiting, patience)
  })
  void state.then(() => {
    clearTimeout(timer)
    stopWatching()
    // Or it would hear of the next payment.
    Login.unregisterPayListener(end)
  })
  call()
  return {
    state,
    callAgain: call,
    stopWaiting,
    get isOpening() {
      return performance.now() - calledAt < opening
    },
  }
}
