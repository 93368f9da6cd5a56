import type { RouteEntry } from '#platform'

/** The paths of all pages, as links, banners and the app itself write them, with the parameters that each page reads. */
export const routePaths = {
  '/': [],
  '/home': [],
  '/discover/carefully_chosen': ['source'],
  'video/detail': ['entitis', 'position', 'source', 'nextpageloader'],
  '/wallpaper/main': [],
  '/wallapaper/detail': ['detail', 'index', 'pageLoader'],
  '/topic/topic_sample_list': ['topic_id'],
  '/topic/send': ['topic_id'],
  '/topic/mine': ['userid', 'useravatar', 'user_name', 'userIdentity'],
  '/topic/mine/edit': [],
  '/topic/mine/edit/name': ['userName'],
  '/topic/messagedetail': ['type'],
  '/topic/detail': ['post_id', 'deleteFlag'],
  '/topic/comments': ['comment', 'delete'],
  '/topic/my_message': [],
  '/topic/my_received_favour': [],
  '/topic/my_received_comment': [],
  '/topic/cert': [],
  'starinfo/main': ['starId', 'starName'],
  '/call_show/main': [],
  '/call_show/mine': ['isFromMinePage'],
  '/common/web': ['url', 'title'],
  '/activity_web_page': ['url', 'title', 'listener'],
  '/alarm_clock/main': ['source'],
  '/chat/contact': [],
  '/chat/chat_page': ['param'],
  '/chat/chat_page/chat_image_preview': ['imageUrl', 'heroTag'],
  '/shop_page/main': ['from'],
  '/lottery/main': [],
  '/star_team/main': ['id'],
  '/star_rank/main': [],
  '/star_rank/detail': ['id'],
  '/star_rank/vote': ['data'],
  '/task_page/main': [],
  '/mine_page/main': [],
  '/goods_page/detail': ['id'],
  '/goods_page/select': [],
  '/goods_page/order': [],
  '/goods_page/address': ['orderModel'],
  '/goods_page/orderlist': [],
  '/goods_page/my_order_info': ['order'],
} as const

export type RoutePath = keyof typeof routePaths
export type AppRoute = RouteEntry<RoutePath>

/** What the app may open a page with. Links bring any texts, so the page checks what it reads all the same. */
export type ParamsOf<Path extends RoutePath> = (typeof routePaths)[Path] extends readonly []
  ? Readonly<Record<string, never>>
  : { readonly [Name in (typeof routePaths)[Path][number]]?: unknown }
