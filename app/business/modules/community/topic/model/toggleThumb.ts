import type { ThumbAction } from '#business/api/TopicApi.ts'
import type { ThumbCount } from '#business/bean/community/ThumbCount.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { loginClosed } from '#common/http/loginClosed.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { changed } from '#platform'
import { K } from '#resources/lang/K.ts'

interface Thumbed {
  thumbNum: number | null
  isGiveThumb: number | null
  /** The same thing wherever it is shown. */
  everywhere?: Thumbed[]
}

/** Likes, or takes the like back. Nothing changes before the server has answered with the new count. */
export async function toggleThumb(
  record: Thumbed,
  send: (action: ThumbAction) => Promise<HttpResult<ThumbCount>>,
): Promise<void> {
  const action = record.isGiveThumb === 1 ? '2' : '1'
  const { code, data, refusal } = await send(action)
  if (data === null || data.num === null) {
    if (code !== loginClosed) KToast.show(refusal ?? K.server_error_tip)
    return
  }
  for (const each of record.everywhere ?? [record]) {
    each.thumbNum = data.num
    each.isGiveThumb = Number(action)
    changed(each)
  }
}
