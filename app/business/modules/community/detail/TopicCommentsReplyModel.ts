import { TopicApi } from '#business/api/community/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { PostReplayReporter } from '#business/report/community/PostReplayReporter.ts'
import {
  ChangeNotifier,
  closeKeyboard,
  type EntryHandle,
  type Life,
  type LifecycleState,
  lifecycle,
  rootNavigator,
} from '#platform'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'
import { WriteModel } from '../model/WriteModel.ts'

/** The replies to a comment, and whom the fan is answering. */
export class TopicCommentsReplyModel extends ChangeNotifier {
  readonly comment: CommentsBean
  /** The reply to answer; null for the comment itself. */
  replyTarget: CommentsBean | null = null
  readonly replyList = new ListState(
    pagedList(
      (page) => TopicApi.getCommentByPost(this.#postId, 'new', { page, parentId: this.#id }),
      (replies) => replies,
      { untilEmpty: true, keyOf: ({ id }) => id },
    ),
  )
  readonly draft: WriteModel
  readonly #page: EntryHandle
  /** A call or another app came while the fan was writing. */
  #isInterrupted = false

  constructor(comment: CommentsBean, page: EntryHandle) {
    super()
    this.comment = comment
    this.#page = page
    this.draft = new WriteModel({
      about: `comment ${comment.id}`,
      send: (text) => this.#send(text),
      onKeyboard: (isShown) => (isShown ? PostReplayReporter.reportAll(5) : this.#onKeyboardHidden()),
      onSent: () => PostReplayReporter.reportAll(6),
    })
  }

  get #postId() {
    return this.comment.postId ?? ''
  }

  get #id() {
    return this.comment.id ?? ''
  }

  start(life: Life): void {
    void this.replyList.refresh()
    this.draft.start(life)
    const follow = (state: LifecycleState) => {
      if (state === 'background') this.#isInterrupted = this.draft.isKeyboardShown
    }
    life.onEnd(lifecycle.onChange(follow))
  }

  answer(reply: CommentsBean | null): void {
    this.replyTarget = reply
    this.draft.turnTo(`comment ${(reply ?? this.comment).id}`)
    this.notifyListeners()
  }

  override dispose(): void {
    this.replyList.dispose()
    this.draft.dispose()
    super.dispose()
  }

  async #send(text: string): Promise<boolean> {
    const target = this.replyTarget
    const reply = { parentId: this.#id, replyUserId: target?.userId ?? 0 }
    const isSent = await TopicCenterModel.sendPostCommentReplyInfo(this.#postId, text, reply)
    if (isSent) {
      // The fan may be answering somebody else by now.
      if (this.replyTarget === target) this.answer(null)
      void this.replyList.reload()
    }
    return isSent
  }

  /**
   * Who sends the keyboard away gives up answering a reply. It also leaves by itself, when another page opens or the
   * app is covered.
   */
  #onKeyboardHidden(): void {
    if (rootNavigator.top !== this.#page) return
    // A field that kept the focus would bring no keyboard for the next reply.
    closeKeyboard()
    const wasInterrupted = this.#isInterrupted
    this.#isInterrupted = false
    if (this.replyTarget === null || this.draft.isSending || wasInterrupted) return
    this.answer(null)
  }
}
