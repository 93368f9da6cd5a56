/*
 * Tells what happens on an order page, repeating the product and sku in every row. `setProductId`
 * and `setSku` only store; the other public methods send one row each, for which `#report` merges
 * both with the event's own values. Set them before the first row, or those keys go out as null.
 */
import { integer, text } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'
import { ProductReport } from './ProductReport.ts'

const GoodsOrderTracer = reportTable('lumaroo_product_order', {
  action: integer,
  product_id: text,
  product_title: text,
  product_price: text,
  sku_id: text,
  sku_title: text,
  sku_price: text,
  total_price: text,
  submit_result: 99,
  error: '9999',
  pay_result: 99,
})

type Values = ValuesOf<typeof GoodsOrderTracer>

interface Sku {
  skuId?: string | null
  skuTitle?: string | null
  skuPrice?: string | null
  /** Of all pieces together. */
  skuSumPrice?: string | null
}

export class GoodsOrderReport extends ProductReport {
  #sku: Values = { sku_id: null, sku_title: null, sku_price: null, total_price: null }

  /**
   * Replaces all four keys, so a field left out doesn't keep its former value.
   */
  setSku({ skuId, skuTitle, skuPrice, skuSumPrice }: Sku): void {
    this.#sku = { sku_id: skuId, sku_title: skuTitle, sku_price: skuPrice, total_price: skuSumPrice }
  }

  showPageSuccess(): void {
    this.#report({ action: 1 })
  }

  clickAddAddress(): void {
    this.#report({ action: 2 })
  }

  clickCommitOrder(): void {
    this.#report({ action: 3 })
  }

  closePage(): void {
    this.#report({ action: 4 })
  }

  /**
   * A success drops `error`, so the row keeps '9999' there whatever was passed.
   */
  payResult(success: boolean, error: string | null): void {
    this.#report({ action: 5, ...(success ? { pay_result: 1 } : { pay_result: 2, error }) })
  }

  showPage(): void {
    this.#report({ action: 6 })
  }

  showPageError(error: string | null): void {
    this.#report({ action: 7, error })
  }

  commitOrderResult(success: boolean, error: string | null): void {
    this.#report({ action: 8, ...(success ? { submit_result: 1 } : { submit_result: 2, error }) })
  }

  #report(values: Values): void {
    new GoodsOrderTracer({ ...this.product, ...this.#sku, ...values }).report()
  }
}
