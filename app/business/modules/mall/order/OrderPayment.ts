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

/** An order that may be paid, though the server hasn't said so. */
interface OpenOrder {
  orderNo: string
  /** WeChat says that it is. */
  isReported: boolean
}

/** Orders and pays once, however often the fan taps: nothing new is ordered while an earlier order may be paid. */
export class OrderPayment {
  readonly #request: MallRequest
  readonly #onRefused: (code: number | null) => void
  readonly #waiting = new LoadingWidget()
  #isBusy = false
  #payment: WeChatPayment | null = null
  #open: OpenOrder | null = null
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
      return this.#open ? await this.#isPaid(this.#open) : await this.#orderAndPay(addressId)
    } finally {
      this.#isBusy = false
    }
  }

  async #orderAndPay(addressId: number): Promise<boolean> {
    ReportHolder.goodsOrderReport.clickCommitOrder()
    const { failed, code, errMsg, data } = await this.#ask(() => this.#request.orderCommit({ addressId }))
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
    if (state !== null && state !== PayState.success) return this.#fail(K.goods_order_buy_failed, '12002')
    this.#open = { orderNo, isReported: state === PayState.success }
    return this.#isPaid(this.#open)
  }

  async #isPaid({ orderNo, isReported }: OpenOrder): Promise<boolean> {
    const { failed, code, data } = await this.#ask(() => this.#request.payResult({ orderNo }))
    if (failed) return this.#fail(K.server_error_tip, `${code}`)
    const status = data?.status ?? null
    if (status === paid) {
      this.#open = null
      ReportHolder.goodsOrderReport.payResult(true, '9999')
      KToast.show(K.goods_order_buy_success)
      return true
    }
    if (status === refunded) {
      this.#open = null
      return this.#fail(K.goods_order_local_pay_success_server_not_enough, `${status}`)
    }
    if (isReported || status === null) {
      return this.#fail(K.goods_order_local_pay_success_server_no_pay, `${status}`)
    }
    this.#open = null
    return this.#fail(K.goods_order_buy_failed, '12002')
  }

  async #ask<T>(request: () => Promise<HttpResult<T>>): Promise<HttpResult<T>> {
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
