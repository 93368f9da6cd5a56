import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import type { UserBean } from '#business/bean/community/UserBean.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import type { EntryHandle } from '#platform'
import { DiscoverPart, showDiscover } from './mainPageTable.ts'

/** Without an id there is no page to open. */
type Member = Pick<UserBean, 'id' | 'avatar' | 'nickname' | 'identity'>

/** Opens the pages that the home tab, the community and the user centre lead to. */
export class HomePageRouteHelper {
  static toAlarmPage(): void {
    RouteToPage.toPage('/alarm_clock/main', { params: { source: '1' } })
  }

  static toStarInfoPage(starId: number | null, starName: string | null): void {
    RouteToPage.toPage('starinfo/main', { params: { starId, starName } })
  }

  /** The featured videos of all terms. */
  static toRecommendPage(): void {
    RouteToPage.toPage('/discover/carefully_chosen', { params: { source: 1 } })
  }

  static toWallpaper(): void {
    RouteToPage.toPage('/wallpaper/main')
  }

  /** The video feed of the discover tab. */
  static toDiscoverPage(): void {
    showDiscover(DiscoverPart.video)
  }

  /** The square of the discover tab. */
  static toTopicPage(): void {
    showDiscover(DiscoverPart.square)
  }

  static toTopicSamplePage(topicId: number | null): void {
    if (topicId !== null) RouteToPage.toPage('/topic/topic_sample_list', { params: { topic_id: topicId } })
  }

  /** With `deleteFlag` the fan may delete the post and every comment on it. */
  static toTopicDetailPage(postId: number | null, { deleteFlag = false } = {}): void {
    if (postId !== null)
      RouteToPage.toPage('/topic/detail', { params: { post_id: String(postId), deleteFlag } })
  }

  /** The replies to a comment; `closed` brings true when the comment was deleted there. */
  static toCommentPage(comment: CommentsBean, { deleteFlag = false } = {}): EntryHandle | null {
    return RouteToPage.toPage('/topic/comments', { params: { comment, delete: deleteFlag } })
  }

  static toTopicSendPage(topicId: number | null = null): void {
    RouteToPage.toPage('/topic/send', { params: { topic_id: topicId } })
  }

  static toMineMainPage({ id, avatar, nickname, identity }: Member): void {
    if (id === null) return
    RouteToPage.toPage('/topic/mine', {
      params: {
        userid: String(id),
        useravatar: avatar,
        user_name: nickname,
        userIdentity: identity ?? '',
      },
    })
  }

  /** The messages that the fan received in the community. */
  static toMineMsgPage(): void {
    RouteToPage.toPage('/topic/my_message')
  }
}
