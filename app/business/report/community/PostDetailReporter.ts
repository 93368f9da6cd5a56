import { integer } from '#platform'
import { reportTable } from '#tellus'

const PostDetailTracer = reportTable('lumaroo_post_detail', { action: integer, topic_id: '', post_id: '' })

export class PostDetailReporter {
  /**
   * 1 opened, 7 hottest, 8 newest, 14 keyboard shown, 15 comment sent. With a comment's id as `postid`: 2 its writer
   * tapped, 9 like, 10 comment tapped, 11 reply, 12 delete, 13 its replies.
   */
  static reportAll(action: number, { postid = '', topicid = '' } = {}): void {
    new PostDetailTracer({ action, topic_id: topicid, post_id: postid }).report()
  }
}
