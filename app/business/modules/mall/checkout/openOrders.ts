import type { GoodsAddressItem } from '#business/bean/mall/GoodsAddressItem.ts'
import { WeChatPayInfo } from '#business/bean/mall/WeChatPayInfo.ts'
import { protectedStorage } from '#platform'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

/** What the fan agrees to. */
export interface OrderTerms {
  address: GoodsAddressItem
  /** Delivery included. */
  price: number
}

/** An order that may still be paid, or may have been, though the server hasn't said so yet. */
export interface OpenOrder extends OrderTerms {
  orderNo: string
  /** Who bought what. */
  purchase: string
  /** What WeChat needs. It takes an order's money once, however often it is called. */
  args: WeChatPayInfo
  /** WeChat says so. */
  isPaid: boolean
  madeAt: number
}

/** How long WeChat is called again for an order, and the same choice on another page taken for it: 15 minutes. */
const memory = 900_000
const keptAt = 'open_orders'

export const isRecent = ({ madeAt }: OpenOrder) => Date.now() - madeAt < memory

/**
 * They outlive their page, which the fan may leave before WeChat answers, and the app, which the phone may end while
 * WeChat is in front of it. They name a home, so they are kept as the login is.
 */
class OpenOrders {
  #orders: OpenOrder[] = []
  #restored: Promise<void> | null = null
  #stored: Promise<void> = Promise.resolve()

  async find(purchase: string): Promise<OpenOrder[]> {
    await this.#restored
    return this.#orders.filter((order) => order.purchase === purchase)
  }

  has(order: OpenOrder): boolean {
    return this.#orders.includes(order)
  }

  add(order: OpenOrder): void {
    this.#keep([...this.#orders, order])
  }

  setPaid(order: OpenOrder): void {
    order.isPaid = true
    this.#keep(this.#orders)
  }

  remove(order: OpenOrder): void {
    this.#keep(this.#orders.filter((each) => each !== order))
  }

  /** As an order's page opens, which is also when those of the app's last run are read. */
  removeOld(): void {
    this.#restored ??= this.#restore()
    this.#keepRecent(this.#orders)
  }

  #keepRecent(orders: OpenOrder[]): void {
    const recent = orders.filter(isRecent)
    if (recent.length < orders.length) this.#keep(recent)
    else this.#orders = recent
  }

  #keep(orders: OpenOrder[]): void {
    this.#orders = orders
    // One after another, so that the store ends with the last.
    this.#stored = this.#stored
      .then(() => protectedStorage.write(keptAt, JSON.stringify(orders)))
      .catch((error) => LogUtil.error({ tag: 'OpenOrders', msg: `keep(), error:${error}` }))
  }

  async #restore(): Promise<void> {
    try {
      const kept = await FutureUtil.told(protectedStorage.read(keptAt), null)
      const orders: OpenOrder[] = JSON.parse(kept ?? '[]')
      this.#keepRecent(orders.map((order) => ({ ...order, args: WeChatPayInfo.fromJson(order.args) })))
    } catch (error) {
      LogUtil.error({ tag: 'OpenOrders', msg: `restore(), error:${error}` })
    }
  }
}

export const openOrders = new OpenOrders()
