/*
 * Each call sends one row straight away, numbered by its action and carrying the type last given
 * to `setType`. Call that first, since the type is null until then.
 */
import { integer } from '#platform'
import { reportTable } from '#tellus'

const GoodsAddressTracer = reportTable('lumaroo_product_address', { action: integer, type1: integer })

export class GoodsAddressReport {
  #type: number | null = null

  /** 1 for a first address, 2 when the fan has one already. */
  setType({ type }: { type: number }): void {
    this.#type = type
  }

  showPage(): void {
    this.#report(1)
  }

  clickSave(): void {
    this.#report(2)
  }

  clickSetDefault(): void {
    this.#report(3)
  }

  clickCancelDefault(): void {
    this.#report(4)
  }

  closePage(): void {
    this.#report(5)
  }

  /**
   * Apart from the 2 of `clickSave`: 6 on success, 7 on failure.
   */
  saveResult(success: boolean): void {
    this.#report(success ? 6 : 7)
  }

  #report(action: number): void {
    new GoodsAddressTracer({ action, type1: this.#type }).report()
  }
}
