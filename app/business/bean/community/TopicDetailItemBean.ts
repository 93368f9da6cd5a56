import { integer, lenientListOf, record, required, text } from '#platform'
import { AttachmentItemBean } from './AttachmentItemBean.ts'
import { TopicName } from './TopicName.ts'
import { UserBean } from './UserBean.ts'

/** A post. */
export class TopicDetailItemBean extends record(
  {
    commentNum: integer,
    files: lenientListOf(AttachmentItemBean),
    forwardNum: integer,
    /** In seconds. */
    createAt: integer,
    id: integer,
    post: text,
    thumbNum: integer,
    user: required(UserBean),
    topics: lenientListOf(TopicName),
    /** 1 when the fan likes it; anything else means no. */
    isGiveThumb: integer,
    /** 50 when published; the rest are stages of its review. */
    status: integer,
  },
  { hasCopies: true },
) {}
