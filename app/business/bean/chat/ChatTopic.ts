import { integer, listOf, number, record, text } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'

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
}) {
  /** Whether it can't be answered any more; `now` in seconds. */
  isExpire(now: number): boolean {
    if (this.validity === 0) return false
    if (this.validity !== null && this.startAt !== null) return this.startAt + this.validity * 3600 < now
    LogUtil.error({ tag: 'ChatTopic', msg: `isExpire(), error:${this.topicId} has no time` })
    return true
  }
}
