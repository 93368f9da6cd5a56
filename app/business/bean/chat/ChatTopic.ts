import { integer, listOf, number, record, text } from '#platform'

/** One conversation with a star. */
export class ChatTopic extends record({
  npcId: text,
  topicId: text,
  topicName: text,
  desc: text,
  /** Seconds. */
  startAt: integer,
  /** Where the script lies. */
  url: text,
  /** Ids of the messages that the fan has reached; none means unread. */
  records: listOf(text),
  unlockType: text,
  unlockMoney: number,
  /** Hours after `startAt`; 0 for ever. */
  validity: integer,
  validityAt: integer,
}) {}
