import { key, listOf, record, text } from '#platform'
import { ChatTopicMsg } from './ChatTopicMsg.ts'

/** The script of one conversation. */
export class ChatTopicPackage extends record({
  topicId: key('TopicId', text),
  topicName: key('TopicName', text),
  messageList: key('MessageList', listOf(ChatTopicMsg)),
}) {}
