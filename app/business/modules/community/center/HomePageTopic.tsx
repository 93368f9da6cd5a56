import type { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { ContentTitleText } from '#business/ui/ContentTitleText.tsx'
import { useNotifier, useProvided } from '#platform'
import { TopicBadge } from '../ui/TopicBadge.tsx'
import styles from './HomePageTopic.module.css'

/** The hot topics on the home tab: six of them, or five with room for those still to come. */
export function HomePageTopic() {
  const { hotTopicList } = useNotifier(useProvided(TopicHotModel))
  const hasAnswered = useNotifier(useProvided(HomePageModel), (home) => home.hasAnswered)
  // Until it is known whether a banner comes above, nobody should read here.
  const topics = hasAnswered ? hotTopicList : []
  const cells = Array.from({ length: topics.length > 5 ? 6 : 5 }, (_, at) => topics[at] ?? null)
  return (
    <section className={styles.block}>
      <ContentTitleText title="热议话题" onClickMore={openSquare} />
      <div className={styles.grid}>
        {cells.map((topic, at) =>
          topic ? (
            <button key={topic.id} type="button" className={styles.topic} onClick={() => openTopic(topic)}>
              <span>{topic.title}</span>
              <TopicBadge text={topic.badge} />
            </button>
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            <div key={at} className={styles.holder} />
          ),
        )}
      </div>
    </section>
  )
}

function openSquare(): void {
  PostListReporter.source_from = 1
  PostListReporter.feed_from = 1
  HomePageRouteHelper.toTopicPage()
}

function openTopic({ id }: TopicItemBean): void {
  PostListReporter.source_from = 3
  PostListReporter.feed_from = 2
  HomePageRouteHelper.toTopicSamplePage(id)
}
