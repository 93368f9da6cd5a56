import { ItemList } from '#business/base/ItemList.tsx'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import type { Life } from '#platform'
import { afterLongAbsence } from '#system/utils/afterLongAbsence.ts'
import { dropDeletedPosts } from '../model/dropDeletedPosts.ts'
import { FeedPost } from '../post/FeedPost.tsx'
import { PostButton } from '../ui/PostButton.tsx'
import { HotTopics } from './HotTopics.tsx'
import { TopicMainModel } from './TopicMainModel.ts'
import styles from './TopicMainPage.module.css'

/** The square: hot topics, and the newest posts of everybody. */
export class TopicMainPage {
  static open(life: Life) {
    const model = life.own(new TopicMainModel())
    model.start()
    const { mainList } = model
    dropDeletedPosts(life, mainList)
    life.onUncover(() => mainList.isEmpty && mainList.failure && void mainList.refresh())
    afterLongAbsence(life, () => void mainList.reload())
    PostListReporter.reportAll(1)
    return <Square model={model} />
  }
}

function Square({ model }: { model: TopicMainModel }) {
  return (
    <div className={styles.page}>
      <ItemList
        list={model.mainList}
        above={<HotTopics />}
        item={(post) => <FeedPost post={post} inset={12} />}
        height={220}
        empty={<BasePageEmptyWidget emptyText="还没有帖子，来说第一句吧" />}
      />
      <PostButton />
    </div>
  )
}
