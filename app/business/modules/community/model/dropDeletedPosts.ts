import type { Id } from '#business/api/community/TopicApi.ts'
import type { ListState } from '#business/base/ListState.ts'
import type { Life } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

/** A post that the fan deletes leaves the list at once, wherever they deleted it, with all that is about it. */
export function dropDeletedPosts<T, R>(
  life: Life,
  list: ListState<T, R>,
  postIdOf: (item: T) => Id | null | undefined,
): void {
  const drop = (postId: string | null) => {
    const gone = list.items.filter((item) => String(postIdOf(item)) === postId)
    if (gone.length > 0) void list.remove(...gone)
  }
  life.onEnd(EasyEvents.register('topicPostDeleted', { valueListener: ({ payload }) => drop(payload) }))
}
