/*
 * Lists the mall's pages by path. Each load is a dynamic import, so a page's module isn't fetched
 * until it runs.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

export const mallRoutes: AppRoute[] = [
  { path: '/goods_page/detail', load: () => import('./detail/GoodsDetailPage.tsx') },
  { path: '/goods_page/select', load: () => import('./select/GoodsSelectPage.tsx') },
  { path: '/goods_page/order', load: () => import('./checkout/GoodsOrderPage.tsx') },
  {
    path: '/goods_page/address',
    load: () => import('./address/GoodsAddressPage.tsx'),
    onlyWithParams: true,
  },
  { path: '/goods_page/orderlist', load: () => import('./order_list/OrderListPage.tsx') },
  {
    path: '/goods_page/my_order_info',
    // This page throws without an order in its parameters, so it can't be opened by path alone.
    load: () => import('./order_info/GoodsMyOrderInfo.tsx'),
    onlyWithParams: true,
  },
]
