import { integer, record, text } from '#platform'
import { UserBean } from './UserBean.ts'

/** A comment on a post, or a reply to a comment. */
export class CommentsBean extends record(
  {
    content: text,
    /** In seconds. */
    createAt: integer,
    id: integer,
    /** The comment that a reply stands under; 0 for a comment on the post. */
    parentId: integer,
    postId: integer,
    replyNum: integer,
    /** Whom a reply to a reply answers, else 0. */
    replyUserId: integer,
    replyUserName: text,
    status: integer,
    thumbNum: integer,
    userId: integer,
    userName: text,
    /** 1 when the fan likes it; anything else means no. */
    isGiveThumb: integer,
    userAvatar: text,
    userIdentity: text,
  },
  { hasCopies: true },
) {
  get writer(): UserBean {
    const { userId: id, userAvatar: avatar, userName: nickname, userIdentity: identity } = this
    return new UserBean({ id, avatar, nickname, identity })
  }
}
