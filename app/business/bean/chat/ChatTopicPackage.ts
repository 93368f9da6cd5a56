import { key, listOf, record, text } from '#platform'
import { ChatTopicMsg } from './ChatTopicMsg.ts'

/** The script of one conversation. */
export class ChatTopicPackage extends record({
  topicId: key('TopicId', text),
  topicName: key('TopicName', text),
  messageList: key('MessageList', listOf(ChatTopicMsg)),
}) {
  /** A line by its place, counted from 1. */
  curMessage(id: number | null): ChatTopicMsg | null {
    return this.messageList?.[(id ?? 0) - 1] ?? null
  }

  /**
   * Where a record of lines can go on: to one line by itself, to one of several answers, or nowhere. A script that
   * leads back or to a line that doesn't exist ends there.
   */
  nextOf(record: readonly number[]): number[] {
    const next = this.curMessage(record.at(-1) ?? null)?.nextMessageIds ?? []
    return next.filter((id) => this.curMessage(id) !== null && !record.includes(id))
  }
}
