import { TopicApi } from '#business/api/community/TopicApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { changed } from '#platform'
import { OrderedList } from '../model/OrderedList.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

/** One post and the comments on it. */
export class TopicDetailModel {
  readonly postId: string
  readonly postDetail = new Answer(() => this.#load())
  readonly commentList = new OrderedList(
    (tag, page) => TopicApi.getCommentByPost(this.postId, tag, { page }),
    (comments) => comments,
    { onRefreshAction: () => void this.postDetail.load() },
  )

  constructor(postId: string) {
    this.postId = postId
  }

  /** Every card of the post then counts its comments as the page does. */
  async #load() {
    const result = await TopicApi.getPostDetail(this.postId)
    const { commentNum = null, everywhere = [] } = result.data ?? {}
    for (const post of everywhere) {
      post.commentNum = commentNum
      changed(post)
    }
    return result
  }

  refresh = (): void => void this.commentList.refresh()

  /** The fan comes back to the place that they left. */
  reload = (): void => {
    void this.postDetail.load()
    void this.commentList.reload()
  }

  /** The fan has deleted it. */
  remove = (comment: CommentsBean): void => {
    void this.postDetail.load()
    void this.commentList.remove(comment)
  }

  comment = async (text: string): Promise<boolean> => {
    const isSent = await TopicCenterModel.sendPostCommentInfo(this.postId, text)
    if (isSent) this.reload()
    return isSent
  }

  dispose(): void {
    this.postDetail.dispose()
    this.commentList.dispose()
  }
}
