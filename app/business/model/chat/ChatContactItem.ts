import type { ChatStar } from '#business/bean/chat/ChatStar.ts'
import type { ChatTopic } from '#business/bean/chat/ChatTopic.ts'

/** A star that has something to say, and its newest conversation. */
export interface ChatContactItem {
  readonly chatStar: ChatStar
  readonly lastTopic: ChatTopic
}
