import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { useNotifier, useProvided } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { TopicBadge } from '../ui/TopicBadge.tsx'
import styles from './HotTopics.module.css'

/** What everybody talks about, five a page. */
export function HotTopics() {
  const { hotTopicList } = useNotifier(useProvided(TopicHotModel))
  if (hotTopicList.length === 0) return null
  return (
    <section className={styles.block}>
      <h2>热议话题</h2>
      <ol className={styles.strip}>
        {hotTopicList.map((topic, index) => (
          <li key={topic.id}>
            <button type="button" className={styles.topic} onClick={() => open(topic)}>
              <em>{index + 1}</em>
              <span>{topic.title}</span>
              <TopicBadge text={topic.badge} />
              <small>热度：{NumUtil.formatNumDisplay(topic.heatNum ?? 0)}</small>
            </button>
          </li>
        ))}
      </ol>
    </section>
  )
}

function open({ id }: TopicItemBean): void {
  PostListReporter.source_from = 4
  PostListReporter.feed_from = 2
  HomePageRouteHelper.toTopicSamplePage(id)
  PostListReporter.reportAll(3, { topicid: String(id) })
}
