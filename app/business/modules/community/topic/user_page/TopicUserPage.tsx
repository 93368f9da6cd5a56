/*
 * Opens the page of one member with the posts they wrote. Everything is set up in the opener: the
 * list is owned by the page's life, and the fan's own data is refreshed beside it. The first
 * successful load of posts reports the visit and may lead to the notice about the avatar. Coming
 * back from a page on top loads both again.
 */
import { TopicApi } from '#business/api/TopicApi.ts'
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { pagedList } from '#business/model/pagedList.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { PostListReporter } from '#business/report/topic/PostListReporter.ts'
import { linkedPull } from '#business/ui/linkedPull.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { type OpenPage, serviceLocator } from '#platform'
import { FeedPost } from '../post/FeedPost.tsx'
import { TopicFonts } from '../TopicFonts.ts'
import { showAvatarRefusal } from './showAvatarRefusal.tsx'
import styles from './TopicUserPage.module.css'
import { TopicUserPanelHeader } from './TopicUserPanelHeader.tsx'

/**
 * Parameters arrive untyped; whatever is not a string counts as missing.
 */
const textOf = (param: unknown) => (typeof param === 'string' ? param : '')

/** A member and their posts. Fans see their own name and face as the server knows them now. */
export const open: OpenPage = ({ userid, useravatar, user_name, userIdentity }, life) => {
  const userId = textOf(userid)
  if (userId === '') throw new TypeError('no member to show')
  const user = serviceLocator.get(UserModel)
  // Settled once, at opening: the header, the heading, the rows and the report all follow this one
  // value.
  const isMe = userId === user.userId
  let isFirstLoad = true
  const posts = life.own(
    new ListState(
      pagedList(
        (page) => TopicApi.getUserPostList(userId, { page }),
        (found) => found,
        { untilEmpty: true, showsEmptyList: true },
      ),
      {
        onDataLoaded: () => {
          // Later loads, such as the reload on coming back, pass here as well and must not report
          // or ask again. A first load that fails leaves the flag up, so the next successful one
          // counts as the first.
          if (isFirstLoad) welcome()
          isFirstLoad = false
        },
      },
    ),
  )
  const refreshed = user.refreshUserInfo()
  // Has to be set, as does refreshed, before posts.refresh() below, since the list's callback uses
  // both.
  const welcome = () => {
    PostListReporter.feed_from = isMe ? 3 : 4
    PostListReporter.reportAll(1)
    // Waits for the user's data as well as the posts, because the prompt depends on what the
    // refresh brings. The fan may have left by then, hence the look at life.ended.
    void refreshed.then(() => !life.ended && user.isShowVerifyPrompt && showAvatarRefusal(user))
  }
  void posts.refresh()
  life.onUncover(() => {
    void user.refreshUserInfo()
    void posts.reload()
  })

  // One pull is shared by the list and the header, which gets its link, so that the header can
  // follow the list's movement.
  const pull = linkedPull()
  const member = {
    avatar: textOf(useravatar),
    name: textOf(user_name),
    identity: textOf(userIdentity),
  }
  return (
    <ItemList
      list={posts}
      pull={pull}
      header={<TopicUserPanelHeader member={member} isMe={isMe} pull={pull.link} />}
      above={
        <h2 className={styles.count} style={TopicFonts.userPageCount}>
          {isMe ? '我' : 'Ta'}发布的
        </h2>
      }
      item={isMe ? ownPost : post}
      keyOf={({ id }) => id}
      empty={
        <div className={styles.none}>
          <Picture name="empty_placeholder_in_page" width={240} height={176} />
          还没有发过帖子
        </div>
      }
    />
  )
}

const post = (each: TopicDetailItemBean) => <FeedPost post={each} inset={12} isWhole />
const ownPost = (each: TopicDetailItemBean) => <FeedPost post={each} inset={12} isWhole isOwn />
