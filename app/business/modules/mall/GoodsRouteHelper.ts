/*
 * Names the mall's routes in one place, so that callers pass typed arguments instead of paths.
 */
import { RouteToPage } from '#common/route/RouteToPage.ts'
import type { GoodsOrderModel } from './checkout/GoodsOrderModel.ts'

/** The ways through the mall; `PurchaseRoad` leads back. */
export class GoodsRouteHelper {
  static toDetailPage(id: number): void {
    RouteToPage.toPage('/goods_page/detail', { params: { id } })
  }

  static toSelectPage(): void {
    RouteToPage.toPage('/goods_page/select')
  }

  static toOrderPage(): void {
    RouteToPage.toPage('/goods_page/order')
  }

  /**
   * Hands over the live order and not an id: the address page throws without a `GoodsOrderModel`
   * and saves through it.
   */
  static toAddressPage(orderModel: GoodsOrderModel): void {
    RouteToPage.toPage('/goods_page/address', { params: { orderModel } })
  }
}
