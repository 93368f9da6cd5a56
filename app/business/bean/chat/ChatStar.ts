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
  bags: listOf(ChatTopic, 'skip'),
}) {
  get finalStarName(): string {
    return this.toNamed || this.name || ''
  }

  /** The one that began last, once they are sorted. */
  get lastTopic(): ChatTopic | null {
    return this.bags?.at(-1) ?? null
  }

  sortTopicAscending(): void {
    this.bags?.sort((a, b) => (a.startAt ?? 0) - (b.startAt ?? 0))
  }
}
