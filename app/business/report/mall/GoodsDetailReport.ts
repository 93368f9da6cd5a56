import { integer, text } from '#platform'
import { reportTable } from '#tellus'
import { ProductReport } from './ProductReport.ts'

const GoodsDetailTracer = reportTable('lumaroo_product_detail', {
  action: integer,
  source: integer,
  product_id: text,
  product_title: text,
  product_price: text,
  login: 0,
})

export class GoodsDetailReport extends ProductReport {
  #source: number | null = null

  /** Where the page is opened from: 1 the custom tab's goods, 2 a home banner, 3 the custom tab's banner. */
  setSource(source: number): void {
    this.#source = source
  }

  showPage(): void {
    this.#report(1)
  }

  /** 1 with an account login, 2 without. */
  clickBuy(login: number): void {
    this.#report(2, { login })
  }

  closePage(): void {
    this.#report(3)
  }

  #report(action: number, values: { login?: number } = {}): void {
    new GoodsDetailTracer({ action, source: this.#source, ...this.product, ...values }).report()
  }
}
