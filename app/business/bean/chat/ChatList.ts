import { integer, listOf, record } from '#platform'
import { ChatStar } from './ChatStar.ts'

export class ChatList extends record({
  npcs: listOf(ChatStar),
  /** The server's time in seconds, by which conversations expire. */
  timeStamp: integer,
}) {}
