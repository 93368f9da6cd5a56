/*
 * Tells what happens while a sku is being chosen, one row per call. The product is kept by the
 * parent class after `setProductId`, whereas the sku comes with the call and isn't remembered, so
 * opening and closing send '0' in all three sku keys.
 */
import { integer, text } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { ProductReport } from './ProductReport.ts'

const GoodsSelectTracer = reportTable('lumaroo_product_choose', {
  action: integer,
  product_id: text,
  product_title: text,
  product_price: text,
  sku_id: '0',
  sku_title: '0',
  sku_price: '0',
})

interface Sku {
  skuId?: string | null
  skuTitle?: string | null
  skuPrice?: string | null
}

export class GoodsSelectReport extends ProductReport {
  showPage(): void {
    this.#report({ action: 1 })
  }

  selectChildItem(sku: Sku): void {
    this.#reportSku(2, sku)
  }

  clickIncrease(sku: Sku): void {
    this.#reportSku(3, sku)
  }

  clickDecrease(sku: Sku): void {
    this.#reportSku(4, sku)
  }

  clickBuy(sku: Sku): void {
    this.#reportSku(5, sku)
  }

  closePage(): void {
    this.#report({ action: 6 })
  }

  /**
   * Shared by actions 2 to 5, which name a sku.
   */
  #reportSku(action: number, { skuId, skuTitle, skuPrice }: Sku): void {
    this.#report({ action, sku_id: skuId, sku_title: skuTitle, sku_price: skuPrice })
  }

  #report(values: ValuesOf<typeof GoodsSelectTracer>): void {
    new GoodsSelectTracer({ ...this.product, ...values }).report()
  }
}
