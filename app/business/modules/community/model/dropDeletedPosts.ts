import type { ListState } from '#business/base/ListState.ts'
import type { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import type { Life } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

/** A post that the fan deletes leaves the list at once, wherever they deleted it. */
export function dropDeletedPosts<R>(life: Life, list: ListState<TopicDetailItemBean, R>): void {
  const drop = (postId: string | null) => {
    const post = list.items.find(({ id }) => String(id) === postId)
    if (post) void list.remove(post)
  }
  life.onEnd(EasyEvents.register('topicPostDeleted', { valueListener: ({ payload }) => drop(payload) }))
}
