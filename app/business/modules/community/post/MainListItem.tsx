/*
 * Renders a post as a card and ties its taps to navigation, to the full-screen viewer and to the
 * like, each with its usage row. The card keeps no state of its own: a like is written into the
 * post record, from which the card reads. With clickFlag both the card and its comment count open
 * the post; without it the count is plain content.
 */
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { CustomButton } from '#common/ui/button/CustomButton.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { useRecord } from '#platform'
import { useDateLogic } from '../dateLogic.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'
import { toggleThumb } from '../model/toggleThumb.ts'
import { OfficialBadge } from '../ui/OfficialBadge.tsx'
import { ThumbButton } from '../ui/ThumbButton.tsx'
import { tapOutsideControls } from '../ui/tapOutsideControls.ts'
import { AttachmentStrip } from './AttachmentStrip.tsx'
import styles from './MainListItem.module.css'
import { PostText } from './PostText.tsx'
import { showAttachment } from './showAttachment.ts'

interface Props {
  post: TopicDetailItemBean
  /** Shows ten lines of a long text. */
  foldMaxLine?: boolean
  /** A tap opens the post. */
  clickFlag?: boolean
  /** The fan's own post: it shows how its review goes, and may be deleted where it is opened. */
  deleteFlag?: boolean
}

/**
 * Read only for the fan's own post, and not for status 50, which shows no label. A null status is
 * looked up as -1, which has no entry, so the label stays empty. Status 20 also gets a style of
 * its own.
 */
const reviews: Record<number, string> = {
  0: '审核中',
  5: '审核中',
  10: '审核中',
  30: '审核中',
  12: '下线',
  20: '审核不通过',
  40: '转码失败',
}

/** One post with its writer, words, pictures and likes. */
export function MainListItem({ post, foldMaxLine = false, clickFlag = false, deleteFlag = false }: Props) {
  // toggleThumb changes the record in place and then calls changed on it, so the like's count and
  // state are read from `post` below and must not be copied into state.
  const { user, files, status } = useRecord(post)
  const date = useDateLogic(post.createAt)
  const postid = String(post.id)

  const openPost = () => {
    HomePageRouteHelper.toTopicDetailPage(post.id, { deleteFlag })
    PostListReporter.reportAll(4, { postid })
  }
  const openWriter = () => {
    // Without a user the avatar button is still drawn, beside a fallback name, but a tap neither
    // navigates nor reports.
    if (!user) return
    // Set before the navigation and the row, so that both find it. The field belongs to the shared
    // reporter and keeps its 6 until other code writes it, as openTopic does with 5.
    PostListReporter.source_from = 6
    HomePageRouteHelper.toMineMainPage(user)
    PostListReporter.reportAll(5, { postid })
  }
  // The strip may draw only the first four files, but it cuts from the front, so its index holds
  // for the full list too.
  const openFile = (index: number) => {
    showAttachment(post.id, files, index)
    PostListReporter.reportAll(6, { postid })
  }
  const like = () => {
    // Not awaited: the row is reported at the tap, whether or not the server takes the like.
    void toggleThumb(post, (action) => TopicCenterModel.thumbPost(postid, action))
    PostListReporter.reportAll(8, { postid })
  }

  const comments = (
    <>
      <Picture name="list_comment_icon" width={16} height={13} alt="评论" />
      {post.commentNum}
    </>
  )
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a tap on the words is a short cut
    <article className={styles.card} onClick={clickFlag ? tapOutsideControls(openPost) : undefined}>
      <header className={styles.writer}>
        <CustomButton width={36} height={36} radius="50%" label="作者主页" onClick={openWriter}>
          <UserAvatar url={user?.avatar ?? null} size={36} />
        </CustomButton>
        <div className={styles.name}>
          <span>{user?.nickname ?? 'UserNuLL'}</span>
          <OfficialBadge identity={user?.identity ?? null} look="post" />
          <time>{date}</time>
        </div>
        {deleteFlag && status !== 50 && (
          <b className={status === 20 ? styles.refused : styles.review}>{reviews[status ?? -1]}</b>
        )}
      </header>
      <PostText post={post} isFolded={foldMaxLine} />
      {files.length > 0 && <AttachmentStrip files={files} onOpen={openFile} />}
      <footer className={styles.foot}>
        {clickFlag ? (
          <button type="button" className={styles.comments} onClick={openPost}>
            {comments}
          </button>
        ) : (
          comments
        )}
        <ThumbButton isThumbed={post.isGiveThumb === 1} height={17} count={post.thumbNum} onClick={like} />
      </footer>
    </article>
  )
}
