import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const mallRoutes: AppRoute[] = [
  { path: '/goods_page/detail', load: () => import('./detail/GoodsDetailPage.tsx') },
  { path: '/goods_page/select', load: plainPage('选择商品') },
  { path: '/goods_page/order', load: plainPage('订单确认') },
  { path: '/goods_page/address', load: plainPage('收货地址'), onlyWithParams: true },
  { path: '/goods_page/orderlist', load: () => import('./order_list/OrderListPage.tsx') },
  { path: '/goods_page/my_order_info', load: plainPage('订单详情'), onlyWithParams: true },
]
