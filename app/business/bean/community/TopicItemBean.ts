import { integer, lenientListOf, listOf, raw, record, text } from '#platform'
import { AttachmentItemBean } from './AttachmentItemBean.ts'
import { TopicDetailItemBean } from './TopicDetailItemBean.ts'

/** A topic that posts belong to. */
export class TopicItemBean extends record({
  id: integer,
  title: text,
  browseNum: integer,
  thumbNum: integer,
  heatNum: integer,
  desc: text,
  createAt: integer,
  tag: listOf(raw),
  files: lenientListOf(AttachmentItemBean),
  /** One page of them; only the topic's own page is answered with any. */
  posts: lenientListOf(TopicDetailItemBean),
  /** Likes, comments and number of all its posts. */
  sumThumb: integer,
  sumComment: integer,
  sumPost: integer,
}) {
  /** What its badge says; null without one. */
  get badge(): string | null {
    const first = this.tag?.[0]
    return typeof first === 'string' && first !== '' ? first.toUpperCase() : null
  }
}
