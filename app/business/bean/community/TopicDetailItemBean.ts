import { integer, LiveRecords, lenientListOf, record, required, text } from '#platform'
import { AttachmentItemBean } from './AttachmentItemBean.ts'
import { TopicName } from './TopicName.ts'
import { UserBean } from './UserBean.ts'

/** A post. */
export class TopicDetailItemBean extends record({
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
}) {
  static override fromJson<T>(this: new () => T, json: unknown): T
  static override fromJson(json: unknown): TopicDetailItemBean {
    const post = super.fromJson(json) as TopicDetailItemBean
    livePosts.add(post.id, post)
    return post
  }

  /** This post wherever else it is shown, and itself. */
  get everywhere(): TopicDetailItemBean[] {
    return livePosts.of(this.id)
  }
}

const livePosts = new LiveRecords<TopicDetailItemBean>()
