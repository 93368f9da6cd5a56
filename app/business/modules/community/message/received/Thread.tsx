import type { ReactNode } from 'react'
import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { TopicFonts } from '../../TopicFonts.ts'
import styles from './Thread.module.css'
import { TopicMessageTopicWidget } from './TopicMessageTopicWidget.tsx'

/** The words that a message is about, and the post that they stand under. */
export function Thread({ message, children }: { message: MsgCommentBean; children: ReactNode }) {
  return (
    <div className={styles.thread}>
      <p style={TopicFonts.receivedContent}>{children}</p>
      <TopicMessageTopicWidget message={message} isComment />
    </div>
  )
}

/** The writer of a comment; a tap opens their page. */
export function WriterName({ comment, children }: { comment: CommentsBean; children?: ReactNode }) {
  const openWriter = () => HomePageRouteHelper.toMineMainPage(comment.writer)
  return (
    <button type="button" className={styles.writer} onClick={openWriter}>
      @{comment.userName}
      {children}
    </button>
  )
}
