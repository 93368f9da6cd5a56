import type { MallRequest } from '#business/api/MallRequest.ts'
import { OrderInfo } from '#business/bean/order/OrderInfo.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType, PayState } from '#login'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { payByWeChat, type WeChatPayment } from './payByWeChat.ts'

const paid = 20
const refunded = 40
/** The fan knows why nothing happened. */
export const loginClosed = 60000

/** An order that may have been paid, though the server hasn't said so yet. */
interface OpenOrder {
  orderNo: string
  /** What the fan knows of it. */
  word: 'paid' | 'unpaid' | null
}

/** Orders and pays once, however often the fan taps: before anything new is ordered, the last order is asked after. */
export class OrderPayment {
  readonly #request: MallRequest
  readonly #onRefused: (code: number | null) => void
  readonly #waiting = new LoadingWidget()
  #isBusy = false
  #payment: WeChatPayment | null = null
  #last: OpenOrder | null = null
  #ended = false

  constructor(request: MallRequest, onRefused: (code: number | null) => void) {
    this.#request = request
    this.#onRefused = onRefused
  }

  dispose(): void {
    this.#ended = true
    this.#payment?.stopWaiting()
  }

  /** Whether the server says that an order is paid. */
  async commitAndPay(addressId: number): Promise<boolean> {
    if (this.#isBusy) {
      // WeChat may never have opened. The first tap's call goes on and asks the server.
      if (this.#payment?.isOver) this.#payment.stopWaiting()
      return false
    }
    this.#isBusy = true
    try {
      const earlier = this.#last ? await this.#ask(this.#last) : 'unpaid'
      return earlier === 'unpaid' ? await this.#orderAndPay(addressId) : earlier === 'paid'
    } finally {
      this.#isBusy = false
    }
  }

  async #orderAndPay(addressId: number): Promise<boolean> {
    ReportHolder.goodsOrderReport.clickCommitOrder()
    const { failed, code, errMsg, data } = await this.#wait(() => this.#request.orderCommit({ addressId }))
    if (failed) {
      LogUtil.error({ tag: 'OrderPayment', msg: `commitOrder(), error:${errMsg}` })
      ReportHolder.goodsOrderReport.commitOrderResult(false, `${code}`)
      this.#onRefused(code)
      return false
    }
    ReportHolder.goodsOrderReport.commitOrderResult(true, '0')
    const { orderNo, weChatMap: args } = data ?? {}
    if (!orderNo || !args) return this.#fail(K.server_error_tip, '12002')
    if (!(await LoginHelper.isInstalled(LoginType.weChat))) return this.#fail(K.wechat_no_install, '12001')
    if (this.#ended) return false

    this.#payment = payByWeChat(new OrderInfo({ orderNo, args }))
    const state = await this.#payment.state
    this.#payment = null
    if (this.#ended) return false
    this.#last = { orderNo, word: null }
    if (state === PayState.success) this.#last.word = 'paid'
    else if (state !== null) return this.#failUnpaid(this.#last)
    return (await this.#ask(this.#last)) === 'paid'
  }

  /** Asks the server after an order. Only one that the fan knows to be unpaid lets them order again. */
  async #ask(order: OpenOrder): Promise<'paid' | 'unpaid' | 'told'> {
    const { orderNo, word } = order
    const { failed, code, data } = await this.#wait(() => this.#request.payResult({ orderNo }))
    const status = data?.status ?? null
    if (failed) {
      this.#fail(K.server_error_tip, `${code}`)
    } else if (status === paid) {
      this.#last = null
      ReportHolder.goodsOrderReport.payResult(true, '9999')
      KToast.show(K.goods_order_buy_success)
      return 'paid'
    } else if (status === refunded) {
      this.#last = null
      this.#fail(K.goods_order_local_pay_success_server_not_enough, `${status}`)
    } else if (word === 'paid' || status === null) {
      this.#fail(K.goods_order_local_pay_success_server_no_pay, `${status}`)
    } else if (word === 'unpaid') {
      return 'unpaid'
    } else {
      this.#failUnpaid(order)
    }
    return 'told'
  }

  #failUnpaid(order: OpenOrder): false {
    order.word = 'unpaid'
    return this.#fail(K.goods_order_buy_failed, '12002')
  }

  async #wait<T>(request: () => Promise<HttpResult<T>>): Promise<HttpResult<T>> {
    this.#waiting.show()
    const result = await request()
    this.#waiting.close()
    return result
  }

  #fail(text: string, error: string): false {
    ReportHolder.goodsOrderReport.payResult(false, error)
    if (error !== `${loginClosed}`) KToast.show(text)
    return false
  }
}
