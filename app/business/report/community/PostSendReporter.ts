/*
 * Writes the rows of composing a post; the counts of pictures and topics are 0 unless given.
 */
import { integer } from '#platform'
import { reportTable } from '#tellus'

const PostSendTracer = reportTable('lumaroo_publish_post', { action: integer, photo_num: 0, topic_num: 0 })

export class PostSendReporter {
  /** 1 opened, 2 published. */
  static reportAll(action: number, { photonum = 0, topicnum = 0 } = {}): void {
    new PostSendTracer({ action, photo_num: photonum, topic_num: topicnum }).report()
  }
}
