/*
 * Shows one topic with its posts, and a button to write another post in it. The opener checks the
 * id, starts the model and reports the visit; the page then draws from the model and its list,
 * which notify separately.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import { PostListReporter } from '#business/report/topic/PostListReporter.ts'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { FeedPost } from '../post/FeedPost.tsx'
import { OrderRow } from '../view/OrderRow.tsx'
import { PostButton } from '../view/PostButton.tsx'
import { TopicHeader } from './TopicHeader.tsx'
import styles from './TopicSampleListPage.module.css'
import { TopicSampleModel } from './TopicSampleModel.ts'

/** `topic_id` comes as a number, and from links as its digits. */
export const open: OpenPage = ({ topic_id }, life) => {
  // A missing id becomes NaN and is refused below. Without the fallback, null would turn into 0,
  // which passes as an integer. "42" gives 42, while "4.5" and "abc" throw.
  const topicId = Number(topic_id ?? Number.NaN)
  if (!Number.isInteger(topicId)) throw new TypeError(`no topic has the id ${topic_id}`)
  const model = life.own(new TopicSampleModel(topicId))
  model.start()
  // The reporter keeps this value between calls, so it is set before the report goes out.
  PostListReporter.feed_from = 2
  PostListReporter.reportAll(1)
  return <TopicSampleListPage model={model} />
}

function TopicSampleListPage({ model }: { model: TopicSampleModel }) {
  return (
    <PageTitle title="话题">
      <div className={styles.body}>
        <ItemList
          list={model.topicPostList}
          above={<Head model={model} />}
          item={(post) => <FeedPost post={post} inset={20} />}
          keyOf={({ id }) => id}
          height={220}
        />
        <PostButton topicId={model.topicId} />
      </div>
    </PageTitle>
  )
}

function Head({ model }: { model: TopicSampleModel }) {
  const { topicInfo, tag } = useNotifier(model)
  // The order row appears once there are posts to sort. It listens to the list, because the
  // model's own notifications are about the topic and the tag.
  const hasPosts = useNotifier(model.topicPostList, ({ items }) => items.length > 0)
  return (
    <>
      {topicInfo && <TopicHeader topic={topicInfo} />}
      <div className={styles.band} />
      {hasPosts && (
        <OrderRow title={`帖子：(${topicInfo?.sumPost ?? 0})`} order={tag} onChoose={model.choose} />
      )}
    </>
  )
}
