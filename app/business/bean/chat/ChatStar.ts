import { listOf, record, text } from '#platform'
import { ChatTopic } from './ChatTopic.ts'

/** A star that writes to the fan. */
export class ChatStar extends record({
  npcId: text,
  name: text,
  avatar: text,
  /** What the fan calls the star, and the star the fan. */
  toNamed: text,
  forNamed: text,
  bags: listOf(ChatTopic),
}) {}
