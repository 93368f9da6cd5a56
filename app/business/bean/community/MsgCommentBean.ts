import { type FilledType, integer, record, required } from '#platform'
import { CommentsBean } from './CommentsBean.ts'
import { TopicDetailItemBean } from './TopicDetailItemBean.ts'
import { UserBean } from './UserBean.ts'

/** Whatever the server says, as a text. */
const anyText: FilledType<string> = {
  missing: () => 'null',
  fromJson: (json) => (typeof json === 'string' ? json : JSON.stringify(json)),
}

/** A like or a comment that the fan received. */
export class MsgCommentBean extends record({
  /** The comment written, or the one liked; null when the post itself was liked. */
  comment: CommentsBean,
  post: required(TopicDetailItemBean),
  /** What `comment` answers, if not the post. */
  parentComment: CommentsBean,
  text: anyText,
  user: required(UserBean),
  /** In seconds. */
  createAt: integer,
}) {
  /** Tells it apart: it has no id of its own. */
  get key(): string {
    return [this.user?.id, this.createAt, this.post?.id, this.comment?.id].join()
  }
}
