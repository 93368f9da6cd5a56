import { integer } from '#platform'
import { reportTable } from '#tellus'

const PostListTracer = reportTable('lumaroo_post_feed', {
  action: integer,
  source: integer,
  feed_type: integer,
  topic_id: '',
  post_id: '',
})

/** Usage rows of all lists of posts. Whoever opens a list says beforehand where the fan comes from. */
export class PostListReporter {
  /** 1 home's "more", 2 discover tab, 3 home's topic, 4 square's topic, 5 topic in a text, 6 author of a post. */
  static source_from = 1
  /** 1 square, 2 topic, 3 the fan's own posts, 4 another member's. */
  static feed_from = 1

  /**
   * 1 opened, 3 topic tapped, 4 post, 5 its author, 6 its picture, 7 picture saved, 8 like, 10 topic in a text,
   * 11 compose, 12 messages.
   */
  static reportAll(action: number, { postid = '', topicid = '' } = {}): void {
    new PostListTracer({
      action,
      source: PostListReporter.source_from,
      feed_type: PostListReporter.feed_from,
      topic_id: topicid,
      post_id: postid,
    }).report()
  }
}
