import { LogUtil } from '#system/utils/LogUtil.ts'
import { Prefs } from '#system/utils/Prefs.ts'

/** An order that may have been paid, though the server hasn't said so yet. */
export interface OpenOrder {
  orderNo: string
  /** Who bought what. */
  purchase: string
  /** WeChat says so. */
  isPaid: boolean
  madeAt: number
}

/** How long the same choice on another page is taken for the same purchase: 15 minutes. */
const memory = 900_000
const keptAt = 'open_orders'

const isRecent = ({ madeAt }: OpenOrder) => Date.now() - madeAt < memory

/**
 * One for each purchase. They outlive their page, which the fan may leave before WeChat answers, and the app, which the
 * phone may end while WeChat is in front of it.
 */
class OpenOrders {
  #orders: OpenOrder[] = []
  #restored: Promise<void> | null = null

  async find(purchase: string): Promise<OpenOrder | null> {
    this.#restored ??= this.#restore()
    await this.#restored
    return this.#orders.find((order) => order.purchase === purchase) ?? null
  }

  has(order: OpenOrder): boolean {
    return this.#orders.includes(order)
  }

  /** In place of an earlier one for the same purchase. */
  add(order: OpenOrder): void {
    this.#keep([...this.#orders.filter(({ purchase }) => purchase !== order.purchase), order])
  }

  setPaid(order: OpenOrder): void {
    order.isPaid = true
    this.#keep(this.#orders)
  }

  remove(order: OpenOrder): void {
    this.#keep(this.#orders.filter((each) => each !== order))
  }

  removeOld(): void {
    this.#orders = this.#orders.filter(isRecent)
  }

  #keep(orders: OpenOrder[]): void {
    this.#orders = orders
    void Prefs.setString(keptAt, JSON.stringify(orders))
  }

  async #restore(): Promise<void> {
    try {
      const kept: OpenOrder[] = JSON.parse(await Prefs.get(keptAt, 'string', '[]'))
      this.#orders = kept.filter(isRecent)
    } catch (error) {
      LogUtil.error({ tag: 'OpenOrders', msg: `restore(), error:${error}` })
    }
  }
}

export const openOrders = new OpenOrders()
