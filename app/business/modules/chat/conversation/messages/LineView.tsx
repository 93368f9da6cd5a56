import { memo } from 'react'
import type { ChatStar } from '#business/bean/chat/ChatStar.ts'
import { ChatMessageType, type ChatTopicMsg } from '#business/bean/chat/ChatTopicMsg.ts'
import { ChatStarExt } from '#business/model/chat/ChatStarExt.ts'
import { StarImageMsgWidget } from './StarImageMsgWidget.tsx'
import { StarTextMsgWidget } from './StarTextMsgWidget.tsx'
import { UserTextMsgWidget } from './UserTextMsgWidget.tsx'

interface Props {
  line: ChatTopicMsg
  topicId: string | null
  star: ChatStar
  userName: string | null
  userAvatar: string | null
  /** Null where the conversation doesn't go on from this line. */
  onReply: (() => void) | null
}

export const LineView = memo(function LineView(props: Props) {
  const { line, topicId, star, userName, userAvatar, onReply } = props
  if (line.isProtagonist) {
    const text = ChatStarExt.formatUseMsg(star, line.message)
    return <UserTextMsgWidget text={text} avatar={userAvatar} onReply={onReply} />
  }
  if (line.messageType === ChatMessageType.Picture) {
    const heroTag = `chat_image_preview_${topicId}_${line.messageId}`
    return (
      <StarImageMsgWidget
        imageUrl={line.messageImagePath}
        heroTag={heroTag}
        avatar={star.avatar}
        onReply={onReply}
      />
    )
  }
  const text = ChatStarExt.formatStarMsg(star, line.message, userName)
  return <StarTextMsgWidget text={text} avatar={star.avatar} onReply={onReply} />
})
