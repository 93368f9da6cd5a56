import type { MallRequest } from '#business/api/mall/MallRequest.ts'
import { isSamePlace } from '#business/bean/mall/GoodsAddressItem.ts'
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
import { isRecent, type OpenOrder, type OrderTerms, openOrders } from './openOrders.ts'
import { payByWeChat } from './payByWeChat.ts'

const tag = 'OrderPayment'
/** The server's code for an order that it doesn't know. */
const unknownOrder = 100002
/** How long WeChat may take to open. */
const opening = 3000

interface Owner {
  /** Null when the server would not order what the fan has seen. */
  confirm: () => Promise<OrderTerms | null>
  onRefused: (result: HttpResult<unknown>) => void
  /** Where it isn't paid, another fan may have logged in on the way. */
  onOutcome: (isPaid: boolean) => void
}

/**
 * One order for one want, however often the fan taps: each tap first asks after the orders that may still be paid, and
 * WeChat is called again for the one that fits.
 */
export class OrderPayment {
  readonly #purchase: GoodsBuyModel
  readonly #request: MallRequest
  readonly #owner: Owner
  readonly #waiting = new LoadingWidget()
  #isBusy = false
  #calledAt = Number.NEGATIVE_INFINITY
  #stopHearing = () => {}
  #ended = false

  constructor(purchase: GoodsBuyModel, request: MallRequest, owner: Owner) {
    this.#purchase = purchase
    this.#request = request
    this.#owner = owner
    openOrders.removeOld()
  }

  dispose(): void {
    this.#ended = true
    this.#stopHearing()
  }

  /** Whether the server says that an order is paid. */
  async commitAndPay(): Promise<boolean> {
    if (this.#isBusy || performance.now() - this.#calledAt < opening) return false
    this.#isBusy = true
    const choice = this.#waiting.during(this.#choose())
    const order = await choice.finally(() => {
      this.#isBusy = false
    })
    if (typeof order !== 'boolean') return this.#pay(order)
    this.#owner.onOutcome(order)
    return order
  }

  /** The order to pay now, or whether one is paid already. */
  async #choose(): Promise<OpenOrder | boolean> {
    const purchase = this.#key
    for (const order of await openOrders.find(purchase)) {
      const outcome = await this.#ask(order)
      if (outcome !== 'unpaid') return outcome === 'paid'
    }
    ReportHolder.goodsOrderReport.clickCommitOrder()
    const terms = await this.#owner.confirm()
    const unpaid = await openOrders.find(purchase)
    // WeChat may have spoken meanwhile: that is being asked after.
    if (!terms || this.#ended || unpaid.some(({ isPaid }) => isPaid)) return false
    const order = unpaid.find((each) => isPayable(each, terms)) ?? (await this.#order(terms))
    if (!order) return false
    if (!(await LoginHelper.isInstalled(LoginType.weChat))) return this.#fail(K.wechat_no_install, '12001')
    return !this.#ended && order
  }

  async #order(terms: OrderTerms): Promise<OpenOrder | false> {
    const result = await this.#request.orderCommit({ addressId: terms.address.id })
    const { failed, code, errMsg, data } = result
    if (failed) {
      LogUtil.error({ tag, msg: `commitOrder(), error:${errMsg}` })
      ReportHolder.goodsOrderReport.commitOrderResult(false, `${code}`)
      this.#owner.onRefused(result)
      return false
    }
    ReportHolder.goodsOrderReport.commitOrderResult(true, '0')
    const { orderNo, weChatMap: args } = data ?? {}
    if (!orderNo || !args) return this.#fail(K.server_error_tip, '12002')
    const order = { ...terms, orderNo, purchase: this.#key, args, isPaid: false, madeAt: Date.now() }
    openOrders.add(order)
    return order
  }

  /**
   * Calls WeChat, and asks the server whenever that may have ended. The first "no" may be the late word on an earlier
   * call, so a payment is still heard of after it.
   */
  #pay(order: OpenOrder): Promise<boolean> {
    this.#stopHearing()
    this.#calledAt = performance.now()
    return new Promise((resolve) => {
      let isTold = false
      const stop = payByWeChat(new OrderInfo(order), async (word) => {
        this.#calledAt = Number.NEGATIVE_INFINITY
        if (word === PayState.success) openOrders.setPaid(order)
        // Who was told "no" already, or is trying again, is told only of a payment.
        const isQuiet = word !== PayState.success && (isTold || this.#isBusy)
        isTold ||= !isQuiet
        const question = this.#ask(order, isQuiet)
        const outcome = await (isQuiet ? question : this.#waiting.during(question))
        if (outcome === 'unpaid' && !isQuiet) this.#fail(K.goods_order_buy_failed, '12002')
        this.#owner.onOutcome(outcome === 'paid')
        resolve(outcome === 'paid')
      })
      this.#stopHearing = () => {
        stop()
        resolve(false)
      }
    })
  }

  /** Asks the server after an order, and tells the fan what came of it unless it is unpaid. */
  async #ask(order: OpenOrder, isQuiet = false): Promise<'paid' | 'unpaid' | 'told'> {
    const { orderNo, purchase, isPaid } = order
    const result = await this.#request.payResult({ orderNo, noLogin: isQuiet })
    const { failed, code, data } = result
    const isOthers = code === unknownOrder && purchase !== this.#key
    // A later question tells, or another fan has logged in.
    if (!openOrders.has(order) || order.isPaid !== isPaid || isOthers) return 'told'
    const status = failed ? null : (data?.status ?? null)
    const isGone = code === unknownOrder || status === OrderStatus.cancelled
    if (!isPaid && (isGone || status === OrderStatus.unpaid)) {
      if (isGone) openOrders.remove(order)
      return 'unpaid'
    }
    if (status === OrderStatus.paid) {
      openOrders.remove(order)
      ReportHolder.goodsOrderReport.payResult(true, '9999')
      KToast.show(K.goods_order_buy_success)
      return 'paid'
    }
    if (status === OrderStatus.refunded) {
      openOrders.remove(order)
      this.#fail(K.goods_order_local_pay_success_server_not_enough, `${status}`)
    } else if (!isQuiet) {
      const text = K.goods_order_local_pay_success_server_no_pay
      this.#fail(failed ? failureText(result, {}, K.server_error_tip) : text, `${failed ? code : status}`)
    }
    return 'told'
  }

  get #key(): string {
    const { productId, skuId, num } = this.#purchase
    return [LoginHelper.uid, productId, skuId, num].join()
  }

  #fail(text: string | null, error: string): false {
    ReportHolder.goodsOrderReport.payResult(false, error)
    KToast.show(text)
    return false
  }
}

/** WeChat can be called again for it, for just what the fan sees now. */
const isPayable = (order: OpenOrder, { address, price }: OrderTerms) =>
  isRecent(order) && order.price === price && isSamePlace(order.address, address)
