import type { MallRequest } from '#business/api/mall/MallRequest.ts'
import type { GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import { OrderInfo } from '#business/bean/mall/OrderInfo.ts'
import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { failureText } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType, PayState } from '#login'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type OpenOrder, openOrders } from './openOrders.ts'
import { payByWeChat, type WeChatPayment } from './payByWeChat.ts'

const tag = 'OrderPayment'

interface Owner {
  /** Where the order goes. Null when the server would not order what the fan has seen. */
  confirm: () => Promise<GoodsAddressItem | null>
  onRefused: (result: HttpResult<unknown>) => void
}

/** WeChat was called for an order to this address, and hasn't said a word since. */
interface Awaited {
  order: OpenOrder
  address: GoodsAddressItem
  payment: WeChatPayment
}

/** Orders and pays once, however often the fan taps: before anything new is ordered, the last order is asked after. */
export class OrderPayment {
  readonly #purchase: GoodsBuyModel
  readonly #request: MallRequest
  readonly #owner: Owner
  readonly #waiting = new LoadingWidget()
  #isBusy = false
  #awaited: Awaited | null = null
  #ended = false

  constructor(purchase: GoodsBuyModel, request: MallRequest, owner: Owner) {
    this.#purchase = purchase
    this.#request = request
    this.#owner = owner
    openOrders.removeOld()
  }

  dispose(): void {
    this.#ended = true
    this.#awaited?.payment.stopWaiting()
  }

  /** Whether the server says that an order is paid. */
  async commitAndPay(): Promise<boolean> {
    if (this.#isBusy || this.#awaited?.payment.isOpening) return false
    this.#isBusy = true
    let awaited: Awaited | null = null
    try {
      const earlier = await openOrders.find(this.#key)
      const outcome = earlier ? await this.#ask(earlier) : 'unpaid'
      if (outcome !== 'unpaid') return outcome === 'paid'
      awaited = await this.#waiting.during(this.#order())
    } finally {
      this.#isBusy = false
    }
    return awaited !== null && this.#hear(awaited)
  }

  /** Calls WeChat. Null when nobody has to wait for its word, or waits for it already. */
  async #order(): Promise<Awaited | null> {
    ReportHolder.goodsOrderReport.clickCommitOrder()
    const address = await this.#owner.confirm()
    if (address === null) return null
    if (this.#awaited?.address === address) {
      // It may never have opened.
      this.#awaited.payment.callAgain()
      return null
    }
    const result = await this.#request.orderCommit({ addressId: address.id })
    const { failed, code, errMsg, data } = result
    if (failed) {
      LogUtil.error({ tag, msg: `commitOrder(), error:${errMsg}` })
      ReportHolder.goodsOrderReport.commitOrderResult(false, `${code}`)
      this.#owner.onRefused(result)
      return null
    }
    ReportHolder.goodsOrderReport.commitOrderResult(true, '0')
    const { orderNo, weChatMap: args } = data ?? {}
    if (!orderNo || !args) return this.#fail(K.server_error_tip, '12002')
    const isInstalled = await LoginHelper.isInstalled(LoginType.weChat)
    if (!isInstalled) return this.#fail(K.wechat_no_install, '12001')
    if (this.#ended) return null

    const order: OpenOrder = { orderNo, purchase: this.#key, isPaid: false, madeAt: Date.now() }
    openOrders.add(order)
    this.#awaited?.payment.stopWaiting()
    this.#awaited = { order, address, payment: payByWeChat(new OrderInfo({ orderNo, args })) }
    return this.#awaited
  }

  async #hear(awaited: Awaited): Promise<boolean> {
    const { order, payment } = awaited
    const word = await payment.state
    const isNewest = this.#awaited === awaited
    if (isNewest) this.#awaited = null
    if (word === PayState.success) openOrders.setPaid(order)
    // Who has left hears nothing; the next page asks, and orders anew unless it was paid.
    if (this.#ended || !isNewest) return false
    const isRefused = word !== null && word !== PayState.success
    const outcome = isRefused ? 'unpaid' : await this.#ask(order)
    if (outcome === 'unpaid') this.#fail(K.goods_order_buy_failed, '12002')
    return outcome === 'paid'
  }

  /** Asks the server after an order, and tells the fan what came of it unless it is unpaid. */
  async #ask(order: OpenOrder): Promise<'paid' | 'unpaid' | 'told'> {
    const { orderNo } = order
    const result = await this.#waiting.during(this.#request.payResult({ orderNo }))
    // Another tap was told meanwhile.
    if (!openOrders.has(order)) return 'told'
    const { failed, code, refusal, data } = result
    // An order that the server doesn't know can't be paid any more.
    if (refusal !== null && !order.isPaid) return 'unpaid'
    const status = data?.status ?? null
    if (failed) {
      this.#fail(failureText(result, {}, K.server_error_tip), `${code}`)
    } else if (status === OrderStatus.paid) {
      openOrders.remove(order)
      ReportHolder.goodsOrderReport.payResult(true, '9999')
      KToast.show(K.goods_order_buy_success)
      return 'paid'
    } else if (status === OrderStatus.refunded) {
      openOrders.remove(order)
      this.#fail(K.goods_order_local_pay_success_server_not_enough, `${status}`)
    } else if (order.isPaid || status === null) {
      this.#fail(K.goods_order_local_pay_success_server_no_pay, `${status}`)
    } else {
      return 'unpaid'
    }
    return 'told'
  }

  get #key(): string {
    const { productId, skuId, num } = this.#purchase
    return [LoginHelper.uid, productId, skuId, num].join()
  }

  #fail(text: string | null, error: string): null {
    ReportHolder.goodsOrderReport.payResult(false, error)
    KToast.show(text)
    return null
  }
}
