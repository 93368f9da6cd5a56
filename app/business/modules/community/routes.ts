import type { AppRoute } from '#common/route/RoutePath.ts'

export const communityRoutes: AppRoute[] = [
  { path: '/topic/topic_sample_list', load: () => import('./topic/list/TopicSampleListPage.tsx') },
  { path: '/topic/send', load: () => import('./topic/send/TopicSendPage.tsx') },
  { path: '/topic/mine', load: () => import('./topic/user_page/TopicUserPage.tsx') },
  { path: '/topic/messagedetail', load: () => import('./topic/message_detail/MessageDetailPage.tsx') },
  { path: '/topic/detail', load: () => import('./topic/detail/TopicPostDetailPage.tsx') },
  {
    path: '/topic/comments',
    load: () => import('./topic/detail/PostCommentListPage.tsx'),
    onlyWithParams: true,
  },
  { path: '/topic/my_message', load: () => import('./topic/message/TopicMyMessagePage.tsx') },
  {
    path: '/topic/my_received_favour',
    load: () => import('./topic/message/received/TopicMyReceivedFavourPage.tsx'),
  },
  {
    path: '/topic/my_received_comment',
    load: () => import('./topic/message/received/TopicMyReceivedCommentPage.tsx'),
  },
  { path: '/topic/cert', load: () => import('./topic/cert/TopicCertPage.tsx') },
  { path: '/topic/mine/edit', load: () => import('./topic/user_page/edit/TopicMineEditPage.tsx') },
  { path: '/topic/mine/edit/name', load: () => import('./topic/user_page/edit/TopicMineEditNamePage.tsx') },
]
