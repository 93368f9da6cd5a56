import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const mallRoutes: RouteEntry[] = [
  { path: '/goods_page/detail', load: plainPage('周边详情') },
  { path: '/goods_page/select', load: plainPage('选择商品') },
  { path: '/goods_page/order', load: plainPage('订单确认') },
  { path: '/goods_page/address', load: plainPage('收货地址') },
  { path: '/goods_page/orderlist', load: plainPage('我的订单') },
  { path: '/goods_page/my_order_info', load: plainPage('订单详情') },
]
