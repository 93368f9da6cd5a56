import { TopicApi } from '#business/api/community/TopicApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { OrderedList } from '../model/OrderedList.ts'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

/** One post and the comments on it. */
export class TopicDetailModel {
  readonly postId: string
  readonly postDetail = new Answer(() => TopicApi.getPostDetail(this.postId))
  readonly commentList = new OrderedList(
    (tag, page) => TopicApi.getCommentByPost(this.postId, tag, { page }),
    (comments) => comments,
    { onRefreshAction: () => void this.postDetail.load() },
  )

  constructor(postId: string) {
    this.postId = postId
  }

  refresh = (): void => void this.commentList.refresh()

  /** The fan comes back to the place that they left. */
  reload = (): void => {
    void this.postDetail.load()
    void this.commentList.reload()
  }

  comment = async (text: string): Promise<boolean> => {
    const isSent = await TopicCenterModel.sendPostCommentInfo(this.postId, text)
    if (isSent) this.refresh()
    return isSent
  }

  dispose(): void {
    this.postDetail.dispose()
    this.commentList.dispose()
  }
}
