import { boolean, integer, key, listOf, number, record, text } from '#platform'

export const ChatMessageType = { Text: 0, Picture: 1 } as const

/** One line of a conversation script. */
export class ChatTopicMsg extends record({
  /** The line's place in the script, counted from 1. */
  messageId: key('MessageId', integer),
  /** One goes on by itself, several are answers to choose from, none ends the conversation. */
  nextMessageIds: key('NextMessageIds', listOf(integer, 'skip')),
  /** Said by the fan. */
  isProtagonist: key('IsProtagonist', boolean),
  messageType: key('MessageType', integer),
  message: key('Message', text),
  messageImagePath: key('MessageImagePath', text),
  /** Seconds for which `previousMessage` shows before the line. */
  messageInterval: key('MessageInterval', number),
  previousMessage: key('PreviousMessage', text),
}) {
  get isEnd(): boolean {
    return (this.nextMessageIds?.length ?? 0) === 0
  }

  get isQuestion(): boolean {
    return (this.nextMessageIds?.length ?? 0) > 1
  }

  get waitSecond(): number {
    return this.previousMessage ? (this.messageInterval ?? 0) : 0
  }
}
