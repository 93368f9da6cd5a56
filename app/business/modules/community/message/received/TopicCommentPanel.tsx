import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { useRecord } from '#platform'
import { TopicFonts } from '../../TopicFonts.ts'
import { TopicMessageError } from '../../ui/TopicMessageError.tsx'
import { MessageFrame } from './MessageFrame.tsx'
import { Thread, WriterName } from './Thread.tsx'
import styles from './TopicCommentPanel.module.css'
import { showReplyInput } from './TopicMessageReplyInput.tsx'
import { TopicMessageTopicWidget } from './TopicMessageTopicWidget.tsx'

const report = (action: number) => ReportHolder.topicReceivedCommentReport.setAction(action)

/** A comment on one of the fan's posts, or an answer to one of the fan's comments. */
export function TopicCommentPanel({ message }: { message: MsgCommentBean }) {
  const { comment, parentComment } = useRecord(message)
  const reply = () => {
    report(3)
    showReplyInput(message, () => report(4))
  }
  return (
    <MessageFrame
      message={message}
      onSender={() => report(2)}
      action={
        comment && (
          <button type="button" className={styles.reply} onClick={reply}>
            <span style={TopicFonts.receivedCommentReplayBtn}>回复</span>
          </button>
        )
      }
      text={
        <>
          {parentComment && '回复'}
          {parentComment && <WriterName comment={parentComment}>：</WriterName>}
          {comment?.content}
        </>
      }
    >
      <About message={message} />
    </MessageFrame>
  )
}

function About({ message }: { message: MsgCommentBean }) {
  const { comment, parentComment } = message
  if (!comment) return <TopicMessageError />
  if (!parentComment) return <TopicMessageTopicWidget message={message} />
  return (
    <Thread message={message}>
      <WriterName comment={parentComment}>：</WriterName>
      {parentComment.content}
    </Thread>
  )
}
