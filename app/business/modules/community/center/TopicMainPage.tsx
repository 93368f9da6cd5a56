import { ItemList } from '#business/base/ItemList.tsx'
import { UserModel } from '#business/model/UserModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { type Life, serviceLocator } from '#platform'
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
    dropDeletedPosts(life, mainList, ({ id }) => id)
    life.onUncover(() => mainList.isEmpty && mainList.failure && void mainList.refresh())
    afterLongAbsence(life, () => void mainList.reload())
    onNewLook(life, () => void mainList.reload())
    PostListReporter.reportAll(1)
    return <Square model={model} />
  }
}

/** Runs when the fan's name or face has changed; not for the next fan, for whom every list begins anew. */
function onNewLook(life: Life, react: () => void): void {
  const user = serviceLocator.get(UserModel)
  const lookOf = ({ userInfo }: UserModel) => userInfo && `${userInfo.nickname} ${userInfo.avatar}`
  let look = lookOf(user)
  const follow = () => {
    const before = look
    look = lookOf(user)
    if (before !== null && look !== null && look !== before) react()
  }
  life.onEnd(user.addListener(follow))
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
