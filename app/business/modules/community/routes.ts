/*
 * Maps the community's paths to their pages. Each page sits behind a dynamic import, so this table
 * doesn't load it until `load` is called. The full-screen picture browsers have no path here: they
 * open through rootNavigator with objects in hand.
 */
import type { AppRoute } from '#common/route/RoutePath.ts'

/**
 * Paths are also held as plain strings elsewhere, as in the send page's test, so renaming one
 * means changing those too.
 */
export const communityRoutes: AppRoute[] = [
  { path: '/topic/topic_sample_list', load: () => import('./list/TopicSampleListPage.tsx') },
  { path: '/topic/send', load: () => import('./send/TopicSendPage.tsx') },
  { path: '/topic/mine', load: () => import('./user_page/TopicUserPage.tsx') },
  { path: '/topic/messagedetail', load: () => import('./message/MessageDetailPage.tsx') },
  { path: '/topic/detail', load: () => import('./detail/TopicPostDetailPage.tsx') },
  {
    path: '/topic/comments',
    load: () => import('./detail/PostCommentListPage.tsx'),
    onlyWithParams: true,
  },
  { path: '/topic/my_message', load: () => import('./message/TopicMyMessagePage.tsx') },
  {
    path: '/topic/my_received_favour',
    load: () => import('./message/received/TopicMyReceivedFavourPage.tsx'),
  },
  {
    path: '/topic/my_received_comment',
    load: () => import('./message/received/TopicMyReceivedCommentPage.tsx'),
  },
  { path: '/topic/cert', load: () => import('./cert/TopicCertPage.tsx') },
  { path: '/topic/mine/edit', load: () => import('./user_page/edit/TopicMineEditPage.tsx') },
  { path: '/topic/mine/edit/name', load: () => import('./user_page/edit/TopicMineEditNamePage.tsx') },
]
