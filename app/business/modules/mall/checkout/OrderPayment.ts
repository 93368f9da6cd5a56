import type { MallRequest } from '#business/api/MallRequest.ts'
import type { GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import type { GoodsBuyModel } from '#business/bean/mall/GoodsBuyModel.ts'
import { OrderInfo } from '#business/bean/mall/OrderInfo.ts'
import { OrderStatus } from '#business/bean/mall/OrderStatus.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoadingWidget } from '#common/ui/dialog/LoadingWidget.tsx'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType, PayState } from '#login'
import { K } from '#resources/lang/K.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { payByWeChat, type WeChatPayment } from './payByWeChat.ts'

const tag = 'OrderPayment'
/** How long the same choice on another page is taken for the same purchase: 15 minutes. */
const memory = 900_000
const keptAt = 'open_orders'

/** An order that may have been paid, though the server hasn't said so yet. */
interface OpenOrder {
  orderNo: string
  /** What the fan knows of it. */
  word: 'paid' | 'unpaid' | null
  madeAt: number
}

/**
 * By fan and purchase. They outlive their page, which the fan may leave before WeChat answers, and the app, which the
 * phone may end while WeChat is in front of it.
 */
const openOrders = new Map<string, OpenOrder>()
let restored: Promise<void> | null = null

async function restore(): Promise<void> {
  try {
    const kept: [string, OpenOrder][] = JSON.parse(await Prefs.get(keptAt, 'string', '[]'))
    for (const [purchase, order] of kept) if (!isOld(order)) openOrders.set(purchase, order)
  } catch (error) {
    LogUtil.error({ tag, msg: `restore(), error:${error}` })
  }
}

const keep = () => void Prefs.setString(keptAt, JSON.stringify([...openOrders]))
const isOld = ({ madeAt }: OpenOrder) => Date.now() - madeAt > memory

interface Owner {
  /** Whether the server would order what the fan sees. */
  isConfirmed: () => boolean
  onRefused: (code: number | null) => void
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
    restored ??= restore()
    if (this.#last && isOld(this.#last)) this.#last = null
  }

  dispose(): void {
    this.#ended = true
    this.#awaited?.payment.stopWaiting()
  }

  /** Whether the server says that an order is paid. */
  async commitAndPay(address: GoodsAddressItem): Promise<boolean> {
    if (this.#isBusy || this.#awaited?.payment.isOpening) return false
    this.#isBusy = true
    let awaited: Awaited | null = null
    try {
      await restored
      const earlier = this.#last ? await this.#ask(this.#last) : 'unpaid'
      if (earlier !== 'unpaid') return earlier === 'paid'
      if (!this.#owner.isConfirmed()) return false
      // WeChat may never have opened. The call that waits for its word goes on.
      if (this.#awaited?.address === address) this.#awaited.payment.callAgain()
      else awaited = await this.#order(address)
    } finally {
      this.#isBusy = false
    }
    return awaited !== null && this.#hear(awaited)
  }

  async #order(address: GoodsAddressItem): Promise<Awaited | null> {
    ReportHolder.goodsOrderReport.clickCommitOrder()
    const { failed, code, errMsg, data } = await this.#waiting.during(
      this.#request.orderCommit({ addressId: address.id }),
    )
    if (failed) {
      LogUtil.error({ tag, msg: `commitOrder(), error:${errMsg}` })
      ReportHolder.goodsOrderReport.commitOrderResult(false, `${code}`)
      this.#owner.onRefused(code)
      return null
    }
    ReportHolder.goodsOrderReport.commitOrderResult(true, '0')
    const { orderNo, weChatMap: args } = data ?? {}
    if (!orderNo || !args) return this.#fail(K.server_error_tip, '12002')
    const isInstalled = await LoginHelper.isInstalled(LoginType.weChat)
    if (!isInstalled) return this.#fail(K.wechat_no_install, '12001')
    if (this.#ended) return null

    const order: OpenOrder = { orderNo, word: null, madeAt: Date.now() }
    this.#last = order
    this.#awaited?.payment.stopWaiting()
    this.#awaited = { order, address, payment: payByWeChat(new OrderInfo({ orderNo, args })) }
    return this.#awaited
  }

  async #hear(awaited: Awaited): Promise<boolean> {
    const { order, payment } = awaited
    const state = await payment.state
    const isNewest = this.#awaited === awaited
    if (isNewest) this.#awaited = null
    if (state === PayState.success) order.word = 'paid'
    // Who has left hears nothing; the next page asks, and orders anew unless it was paid.
    else if (this.#ended) order.word = 'unpaid'
    keep()
    if (this.#ended || !isNewest) return false
    if (state !== null && state !== PayState.success) {
      this.#failUnpaid(order)
      return false
    }
    return (await this.#ask(order)) === 'paid'
  }

  /** Asks the server after an order. Only one that the fan knows to be unpaid lets them order again. */
  async #ask(order: OpenOrder): Promise<'paid' | 'unpaid' | 'told'> {
    const { orderNo } = order
    const { failed, code, data } = await this.#waiting.during(this.#request.payResult({ orderNo }))
    // Another tap was told meanwhile, or another fan has logged in.
    if (this.#last !== order) return 'told'
    const status = data?.status ?? null
    if (failed) {
      this.#fail(K.server_error_tip, `${code}`)
    } else if (status === OrderStatus.paid) {
      this.#last = null
      ReportHolder.goodsOrderReport.payResult(true, '9999')
      KToast.show(K.goods_order_buy_success)
      return 'paid'
    } else if (status === OrderStatus.refunded) {
      this.#last = null
      this.#fail(K.goods_order_local_pay_success_server_not_enough, `${status}`)
    } else if (order.word === 'paid' || status === null) {
      this.#fail(K.goods_order_local_pay_success_server_no_pay, `${status}`)
    } else if (order.word === 'unpaid') {
      return 'unpaid'
    } else {
      this.#failUnpaid(order)
    }
    return 'told'
  }

  #failUnpaid(order: OpenOrder): void {
    order.word = 'unpaid'
    this.#fail(K.goods_order_buy_failed, '12002')
  }

  get #last(): OpenOrder | null {
    return openOrders.get(this.#key) ?? null
  }

  set #last(order: OpenOrder | null) {
    if (order) openOrders.set(this.#key, order)
    else openOrders.delete(this.#key)
    keep()
  }

  get #key(): string {
    const { productId, skuId, num } = this.#purchase
    return [LoginHelper.uid, productId, skuId, num].join()
  }

  #fail(text: string, error: string): null {
    ReportHolder.goodsOrderReport.payResult(false, error)
    if (error !== `${loginClosed}`) KToast.show(text)
    return null
  }
}
