import type { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { MessageFrame } from './MessageFrame.tsx'
import { Thread, WriterName } from './Thread.tsx'
import { TopicMessageTopicWidget } from './TopicMessageTopicWidget.tsx'

const reportSender = () => ReportHolder.topicReceivedFavourReport.setAction(2)

/** A like of one of the fan's posts or comments. */
export function TopicFavourPanel({ message }: { message: MsgCommentBean }) {
  const { comment, parentComment } = message
  return (
    <MessageFrame message={message} onSender={reportSender} text={comment ? '赞了这条评论' : '赞了这条帖子'}>
      {comment ? (
        <Thread message={message}>
          {parentComment ? (
            <>
              <WriterName comment={comment} /> 回复 <WriterName comment={parentComment}>：</WriterName>
            </>
          ) : (
            <WriterName comment={comment}>：</WriterName>
          )}
          {comment.content}
        </Thread>
      ) : (
        <TopicMessageTopicWidget message={message} />
      )}
    </MessageFrame>
  )
}
