import { plainPage } from '#business/base/plainPage.tsx'
import type { AppRoute } from '#common/route/RoutePath.ts'

export const chatRoutes: AppRoute[] = [
  { path: '/chat/contact', load: plainPage('联系人') },
  { path: '/chat/chat_page', load: plainPage('聊天'), onlyWithParams: true },
  { path: '/chat/chat_page/chat_image_preview', load: plainPage('图片') },
]
