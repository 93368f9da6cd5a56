/*
 * Writes one row per event of the custom page and keeps nothing between calls. Each method fixes
 * its action code: 1 shown, 2 alarm, 3 wallpaper, 4 caller show, 5 banner, 6 goods.
 */
import { integer } from '#platform'
import { reportTable } from '#tellus'

const CustomPageTracer = reportTable('lumaroo_startool_list', {
  action: integer,
  banner_id: '0',
  product_id: '0',
  product_title: '0',
})

export class CustomPageReport {
  showPage(): void {
    new CustomPageTracer({ action: 1 }).report()
  }

  clickAlarm(): void {
    new CustomPageTracer({ action: 2 }).report()
  }

  clickWallpaper(): void {
    new CustomPageTracer({ action: 3 }).report()
  }

  clickCallShow(): void {
    new CustomPageTracer({ action: 4 }).report()
  }

  clickBanner({ bannerId }: { bannerId?: number | null }): void {
    // A missing id is passed on as undefined, while the id 0 becomes "0".
    new CustomPageTracer({ action: 5, banner_id: bannerId?.toString() }).report()
  }

  clickGoods({ productId, productTitle }: { productId?: number | null; productTitle?: string | null }): void {
    new CustomPageTracer({
      action: 6,
      product_id: productId?.toString(),
      product_title: productTitle,
    }).report()
  }
}
