import type { ThumbAction } from '#business/api/community/TopicApi.ts'
import type { ThumbCount } from '#business/bean/community/ThumbCount.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { changed } from '#platform'

interface Thumbed {
  thumbNum: number | null
  isGiveThumb: number | null
  /** The same thing wherever it is shown. */
  everywhere: Thumbed[]
}

/** Likes, or takes the like back. Nothing changes before the server has answered with the new count. */
export async function toggleThumb(
  record: Thumbed,
  send: (action: ThumbAction) => Promise<HttpResult<ThumbCount>>,
): Promise<void> {
  const action = record.isGiveThumb === 1 ? '2' : '1'
  const result = await send(action)
  const { data } = result
  if (data === null || data.num === null) return tellFailure(result)
  for (const each of record.everywhere) {
    each.thumbNum = data.num
    each.isGiveThumb = Number(action)
    changed(each)
  }
}
