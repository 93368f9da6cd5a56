import { integer, listOf, record } from '#platform'
import { ChatStar } from './ChatStar.ts'
import type { ChatTopic } from './ChatTopic.ts'

export class ChatList extends record({
  npcs: listOf(ChatStar, 'skip'),
  /** The server's time in seconds, by which conversations expire. */
  timeStamp: integer,
}) {
  get topics(): ChatTopic[] {
    return this.npcs?.flatMap(({ bags }) => bags ?? []) ?? []
  }
}
