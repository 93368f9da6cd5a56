/*
 * Opens a topic's page, with the topic itself above a list of its posts and a button to write one.
 * The opener checks the id, builds the model, starts the first load and ties the list to the
 * page's life. Posts deleted elsewhere drop out of the list while the page is open.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import { type OpenPage, useNotifier } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { dropDeletedPosts } from '../model/dropDeletedPosts.ts'
import { FeedPost } from '../post/FeedPost.tsx'
import { OrderRow } from '../ui/OrderRow.tsx'
import { PostButton } from '../ui/PostButton.tsx'
import { TopicHeader } from './TopicHeader.tsx'
import styles from './TopicSampleListPage.module.css'
import { TopicSampleModel } from './TopicSampleModel.ts'

/** `topic_id` comes as a number, and from links as its digits. */
export const open: OpenPage = ({ topic_id }, life) => {
  // Anything that gives no whole number ends here, before a request is made.
  const topicId = NumUtil.integerOf(topic_id)
  if (topicId === null) throw new TypeError(`no topic has the id ${topic_id}`)
  const model = new TopicSampleModel(topicId)
  void life.own(model.topicPostList).refresh()
  dropDeletedPosts(life, model.topicPostList, ({ id }) => id)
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
          height={220}
          empty={<BasePageEmptyWidget emptyText="还没有帖子，来说第一句吧" />}
        />
        <PostButton topicId={model.topicId} />
      </div>
    </PageTitle>
  )
}

function Head({ model }: { model: TopicSampleModel }) {
  // topicInfo is a plain field that tells nobody of its changes. Head shows a new one because the
  // list, to which it subscribes below, changes with the same answer.
  const { topicInfo } = model
  const { items, tag, choose } = useNotifier(model.topicPostList)
  return (
    <>
      {topicInfo && <TopicHeader topic={topicInfo} />}
      <div className={styles.band} />
      {items.length > 0 && (
        <OrderRow title={`帖子：(${topicInfo?.sumPost ?? 0})`} order={tag} onChoose={choose} />
      )}
    </>
  )
}
