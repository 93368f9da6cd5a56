import { plainPage } from '#business/base/plainPage.tsx'
import type { RouteEntry } from '#platform'

export const chatRoutes: RouteEntry[] = [
  { path: '/chat/contact', load: plainPage('联系人') },
  { path: '/chat/chat_page', load: plainPage('聊天') },
  { path: '/chat/chat_page/chat_image_preview', load: plainPage('图片') },
]
