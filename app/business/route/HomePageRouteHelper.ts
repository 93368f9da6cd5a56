import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import type { UserBean } from '#business/bean/community/UserBean.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { DiscoverPart, showDiscover } from './mainPageTable.ts'

/** Without an id there is no page to open. */
type Member = Pick<UserBean, 'id' | 'avatar' | 'nickname' | 'identity'>

/** Opens the pages that the home tab, the community and the user centre lead to. */
export class HomePageRouteHelper {
  static toAlarmPage(): void {
    RouteManager.instance.jumpWithParams('/alarm_clock/main', { source: '1' })
  }

  static toStarInfoPage(starId: number | null, starName: string | null): void {
    RouteManager.instance.jumpWithParams('starinfo/main', { starId, starName })
  }

  /** The featured videos of all terms. */
  static toRecommendPage(): void {
    RouteManager.instance.jumpWithParams('/discover/carefully_chosen', { source: 1 })
  }

  static toWallpaper(): void {
    RouteManager.instance.jump('/wallpaper/main')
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
    if (topicId !== null)
      RouteManager.instance.jumpWithParams('/topic/topic_sample_list', { topic_id: topicId })
  }

  /** With `deleteFlag` the fan may delete the post and every comment on it. */
  static toTopicDetailPage(postId: number | null, { deleteFlag = false } = {}): void {
    if (postId !== null)
      RouteManager.instance.jumpWithParams('/topic/detail', { post_id: String(postId), deleteFlag })
  }

  /** The replies to a comment. */
  static toCommentPage(comment: CommentsBean, { deleteFlag = false } = {}): void {
    RouteManager.instance.jumpWithParams('/topic/comments', { comment, delete: deleteFlag })
  }

  static toTopicSendPage(topicId: number | null = null): void {
    RouteManager.instance.jumpWithParams('/topic/send', { topic_id: topicId })
  }

  static toMineMainPage({ id, avatar, nickname, identity }: Member): void {
    if (id === null) return
    RouteManager.instance.jumpWithParams('/topic/mine', {
      userid: String(id),
      useravatar: avatar,
      user_name: nickname,
      userIdentity: identity ?? '',
    })
  }

  /** The messages that the fan received in the community. */
  static toMineMsgPage(): void {
    RouteManager.instance.jumpWithParams('/topic/my_message')
  }
}
