import { RouteToPage } from '#common/route/RouteToPage.ts'

/** The ways through the mall. */
export class GoodsRouteHelper {
  static toDetailPage(id: number): void {
    RouteToPage.toPage('/goods_page/detail', { params: { id } })
  }

  static toSelectPage(): void {
    RouteToPage.toPage('/goods_page/select')
  }
}
