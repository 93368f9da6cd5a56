/*
 * Loads one post and its comments side by side. Refreshing the comment list also loads the post
 * again, so both come from one call. The chosen order is shown at once and taken back if its
 * comments do not arrive.
 */
import { type PostOrder, TopicApi } from '#business/api/TopicApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import { ChangeNotifier } from '#platform'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

/** One post and the comments on it. */
export class TopicDetailModel extends ChangeNotifier {
  tag: PostOrder = 'new'
  /** Of the comments that stand there. */
  #shownTag = this.tag
  readonly postId: string
  /**
   * Reads postId when a load runs, not now: field initialisers run before the constructor body has
   * set it. A load started from an initialiser would ask for undefined.
   */
  readonly postDetail = new Answer(() => TopicApi.getPostDetail(this.postId))
  readonly commentList = new ListState(
    pagedList(
      (page) => TopicApi.getCommentByPost(this.postId, this.tag, { page }),
      (comments) => comments,
      { untilEmpty: true },
    ),
    {
      onRefreshAction: () => void this.postDetail.load(),
      onDataLoaded: () => {
        this.#shownTag = this.tag
      },
      // Example: 'new' is shown and the fan picks 'hot', so tag is 'hot' at once. If the load
      // fails, tag goes back to 'new', which still matches the comments in view; if it succeeds,
      // #shownTag becomes 'hot'.
      onLoadedFailed: () => this.#setTag(this.#shownTag),
    },
  )

  constructor(postId: string) {
    super()
    this.postId = postId
  }

  start(): void {
    void this.refresh()
  }

  refresh = (): void => void this.commentList.refresh()

  /** The fan comes back to the place that they left. */
  reload = (): void => {
    void this.postDetail.load()
    void this.commentList.reload()
  }

  choose(tag: PostOrder): void {
    if (tag === this.tag) return
    this.#setTag(tag)
    void this.commentList.getModel().load()
  }

  comment = async (text: string): Promise<boolean> => {
    const isSent = await TopicCenterModel.sendPostCommentInfo(this.postId, text)
    // A comment that was not sent reloads nothing. After a sent one the answer does not wait for
    // the two loads, so the caller hears true before the new comment is in the list.
    if (isSent) {
      void this.postDetail.load()
      void this.commentList.getModel().load()
    }
    return isSent
  }

  override dispose(): void {
    this.postDetail.dispose()
    this.commentList.dispose()
    super.dispose()
  }

  #setTag(tag: PostOrder): void {
    this.tag = tag
    this.notifyListeners()
  }
}
