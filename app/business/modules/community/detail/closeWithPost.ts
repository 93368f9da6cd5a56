import type { Id } from '#business/api/community/TopicApi.ts'
import type { EntryHandle, Life } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

/** Once the fan has deleted a post, nothing is left to read or to write on its pages, also on those below others. */
export function closeWithPost(postId: Id | null, life: Life, page: EntryHandle): void {
  const close = (deleted: string | null) => deleted === String(postId) && page.close()
  life.onEnd(EasyEvents.register('topicPostDeleted', { valueListener: ({ payload }) => close(payload) }))
}
