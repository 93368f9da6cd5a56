import type { AppRoute } from '#common/route/RoutePath.ts'

export const chatRoutes: AppRoute[] = [
  { path: '/chat/contact', load: () => import('./contact/ChatContactPage.tsx') },
  { path: '/chat/chat_page', load: () => import('./conversation/ChatPage.tsx'), onlyWithParams: true },
  {
    path: '/chat/chat_page/chat_image_preview',
    load: () => import('./image_preview/ChatImagePreview.tsx'),
    fades: true,
  },
]
