import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { PostDetailReporter } from '#business/report/community/PostDetailReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { CustomButton } from '#common/ui/button/CustomButton.tsx'
import { useNotifier, useProvided, useRecord } from '#platform'
import { useDateLogic } from '../dateLogic.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'
import { toggleThumb } from '../model/toggleThumb.ts'
import { ThumbButton } from '../ui/ThumbButton.tsx'
import { tapOutsideControls } from '../ui/tapOutsideControls.ts'
import styles from './CommitListItem.module.css'
import { showCommentMenu, showReplyMenu } from './commentMenus.ts'

interface Props {
  comment: CommentsBean
  /** Stands directly under a post: it leads to its replies. */
  isRootComment?: boolean
  /** A reply on the replies page: it names whom it answers, and a tap answers it. */
  isReplay?: boolean
  /** The fan may delete every comment here, not only the own ones. */
  deleteFlag?: boolean
  greyBackground?: boolean
  hideDivider?: boolean
  /** The comment was deleted. */
  onDataChange?: () => void
  onReplyTo?: (reply: CommentsBean) => void
}

/** One comment or reply. */
export function CommitListItem({
  comment,
  isRootComment = false,
  isReplay = false,
  deleteFlag = false,
  greyBackground = false,
  hideDivider = false,
  onDataChange,
  onReplyTo,
}: Props) {
  const { content, replyNum, replyUserId, replyUserName } = useRecord(comment)
  const date = useDateLogic(comment.createAt)
  const isOwn = useNotifier(useProvided(UserModel), ({ userId }) => userId === String(comment.userId))
  const report = (action: number) => PostDetailReporter.reportAll(action, { postid: String(comment.id) })

  const openWriter = () => {
    HomePageRouteHelper.toMineMainPage(comment.writer)
    report(2)
  }
  const openReplies = async () => {
    const isDeleted = await HomePageRouteHelper.toCommentPage(comment, { deleteFlag })?.closed
    if (isDeleted) onDataChange?.()
  }
  const remove = async () => {
    if (await TopicCenterModel.deleteComment(comment.postId ?? '', comment.id ?? '')) onDataChange?.()
  }
  const tap = () => {
    report(10)
    if (deleteFlag || isOwn) {
      if (isRootComment) showCommentMenu({ openReplies, remove, report })
      else showReplyMenu(remove)
    } else if (isRootComment) openReplies()
    else if (isReplay) onReplyTo?.(comment)
  }
  const like = async () => {
    await toggleThumb(comment, (action) => TopicCenterModel.thumbComment(comment.id ?? '', action))
    report(9)
  }

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a tap on the words is a short cut
    <article
      className={`${styles.item} ${greyBackground ? styles.grey : ''}`}
      onClick={tapOutsideControls(tap)}
    >
      <CustomButton width={36} height={36} radius="50%" label="评论者主页" onClick={openWriter}>
        <UserAvatar url={comment.userAvatar} size={36} />
      </CustomButton>
      <div className={`${styles.body} ${hideDivider ? '' : styles.divided}`}>
        <span className={styles.name}>{comment.userName ?? 'userNameNull'}</span>
        <time>{date}</time>
        <p>
          {isReplay && (replyUserId ?? 0) > 0 && `回复@ ${replyUserName} :`}
          {content}
        </p>
        {isRootComment && (replyNum ?? 0) > 0 && (
          <button
            type="button"
            className={styles.replies}
            onClick={() => {
              openReplies()
              report(13)
            }}
          >
            共{replyNum}条回复&gt;
          </button>
        )}
        <div className={styles.foot}>
          <ThumbButton
            isThumbed={comment.isGiveThumb === 1}
            height={20}
            count={comment.thumbNum}
            onClick={like}
          />
        </div>
      </div>
    </article>
  )
}
