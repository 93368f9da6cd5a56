/*
 * Sets a post's topics as buttons ahead of its text, all in one paragraph, so the folded style
 * covers both. Tapping a topic opens its page and reports two usage rows.
 */
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import type { TopicName } from '#business/bean/community/TopicName.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import styles from './PostText.module.css'

/** A post's topics, each to tap, and its words. */
export function PostText({ post, isFolded }: { post: TopicDetailItemBean; isFolded: boolean }) {
  return (
    <p className={`${styles.text} ${isFolded ? styles.folded : ''}`}>
      {post.topics.map((topic) => (
        <button key={topic.id} type="button" className={styles.topic} onClick={() => openTopic(topic)}>
          #{topic.title}#
        </button>
      ))}
      {post.post}
    </p>
  )
}

function openTopic({ id }: TopicName): void {
  // Goes first, so that 5 is in place for the navigation and both rows. Only the second row names
  // the topic.
  PostListReporter.source_from = 5
  HomePageRouteHelper.toTopicSamplePage(id)
  PostListReporter.reportAll(3)
  PostListReporter.reportAll(10, { topicid: String(id) })
}
