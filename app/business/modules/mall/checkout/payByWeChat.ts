import type { OrderInfo } from '#business/bean/mall/OrderInfo.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login, type PayState } from '#login'
import { lifecycle } from '#platform'

/** How long WeChat's word may take once the fan is back. */
const patience = 3000

/**
 * Tells whenever the payment may have ended, until the returned function is called: with WeChat's next word, which may be
 * a late one on an earlier call, and with null each time the fan has come back without one.
 */
export function payByWeChat(order: OrderInfo, onEnd: (word: PayState | null) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  const end = (word: PayState | null) => {
    clearTimeout(timer)
    onEnd(word)
  }
  const stopWatching = lifecycle.onChange((state) => {
    clearTimeout(timer)
    if (state === 'foreground') timer = setTimeout(end, patience, null)
  })
  LoginHelper.pay(order, { listener: end })
  return () => {
    clearTimeout(timer)
    stopWatching()
    // Or it would hear of the next payment.
    Login.unregisterPayListener(end)
  }
}
