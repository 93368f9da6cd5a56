import { CommentsBean } from '#business/bean/community/CommentsBean.ts'
import { MsgCommentBean } from '#business/bean/community/MsgCommentBean.ts'
import { ThumbCount } from '#business/bean/community/ThumbCount.ts'
import { TopicDetailItemBean } from '#business/bean/community/TopicDetailItemBean.ts'
import { TopicItemBean } from '#business/bean/community/TopicItemBean.ts'
import { UploadPre } from '#business/bean/community/UploadPre.ts'
import { http } from '#common/http/HttpRequest.ts'
import { isJsonObject, jsonObject, lenientListOf, raw, readableOf, type Type } from '#platform'
import { readableUnder } from '../listUnder.ts'

/** Ids come as numbers from records and as texts from links; the server doesn't mind. */
export type Id = number | string
/** How posts and comments are ordered. */
export type PostOrder = 'new' | 'hot'
/** 1 likes, 2 takes the like back. */
export type ThumbAction = '1' | '2'

/** An answer without a list shows as a square without posts. */
const posts: Type<TopicDetailItemBean[]> = {
  fromJson: (json) => lenientListOf(TopicDetailItemBean).fromJson(isJsonObject(json) ? json.posts : null),
}

/** The community. Pages start at 1 and are as long as the server likes; the one after the last is empty. */
export class TopicApi {
  static getTopicsMainList = (page: number, { tag = 'new' }: { tag?: PostOrder } = {}) =>
    http.get('/api/v1/a/post/list', posts, { page, tag })

  static getPostsByTopic = (topicId: Id, tag: PostOrder, page: number) =>
    http.get('/api/v1/a/post/topic', TopicItemBean, { page, topic_id: topicId, tag })

  static getPostDetail = (postId: Id) =>
    http.get('/api/v1/a/post/detail', TopicDetailItemBean, { post_id: postId })

  /** The comments on a post, or with `parentId` the replies to one of them. */
  static getCommentByPost = (
    postId: Id,
    tag: PostOrder,
    { page = 1, parentId = 0 }: { page?: number; parentId?: Id } = {},
  ) =>
    http.get('/api/v1/a/post/comments', readableOf(CommentsBean), {
      post_id: postId,
      parent_id: parentId,
      page,
      tag,
    })

  static getHotTopics = () =>
    http.get('/api/v1/a/post/hot_topics', readableUnder('topics', TopicItemBean), {})

  static getUserPostList = (userId: Id, { page = 1 } = {}) =>
    http.get('/api/v1/u/post/user_list', readableUnder('posts', TopicDetailItemBean), {
      page,
      query_user_id: userId,
    })

  /** The likes that the fan received. */
  static getMessageFavour = (page: number, { noLogin = false } = {}) =>
    http.get('/api/v1/u/post/message/thumb', readableOf(MsgCommentBean), { page }, { noLogin })

  /** The comments that the fan received. */
  static getMessageComment = (page: number, { noLogin = false } = {}) =>
    http.get('/api/v1/u/post/message/comment', readableOf(MsgCommentBean), { page }, { noLogin })

  static postThumb = (postId: Id, action: ThumbAction) =>
    http.post('/api/v1/u/post/give_thumb', ThumbCount, { post_id: postId, action })

  static postCommentThumb = (commentId: Id, action: ThumbAction) =>
    http.post('/api/v1/u/post/comment/give_thumb', ThumbCount, { comment_id: commentId, action })

  static userPostDel = (postId: Id) => http.post('/api/v1/u/post/del', jsonObject, { post_id: postId })

  static userPostCommentDel = (postId: Id, commentId: Id) =>
    http.post('/api/v1/u/post/comment/del', jsonObject, { post_id: postId, comment_id: commentId })

  /** A reply names the comment it stands under, and whom it answers. 602: a phone number must be bound first. */
  static sendCommnetByPost = (
    postId: Id,
    content: string,
    reply: { parentId: Id; replyUserId: Id } | null = null,
  ) =>
    http.post('/api/v1/u/post/comment_publish', jsonObject, {
      post_id: postId,
      content,
      ...(reply && { parent_id: reply.parentId, reply_user_id: reply.replyUserId }),
    })

  /** Topic ids and the paths of uploaded pictures are joined by commas. 602: a phone number must be bound first. */
  static sendPost = (topicIds: string, text: string, fileType: string, filePaths: string) =>
    http.post('/api/v1/u/post/publish', raw, {
      topic_id: topicIds,
      text,
      file_type: fileType,
      file_path: filePaths,
    })

  /** Answers the seconds until the next code may be asked for. */
  static requestAuthCode = (mobile: string) => http.post('/api/v1/u/user/mobile/sms_send', raw, { mobile })

  static requestCert = (mobile: string, code: string) =>
    http.post('/api/v1/u/user/mobile/sms_cert', raw, { mobile, code })

  /** Prepares an upload; `fileName` holds the names, joined by commas. */
  static uploadPre = (fileName: string, { api = '/api/v1/u/post/upload_pre' } = {}) =>
    http.get(api, UploadPre, { file_name: fileName }, { isDeed: true })

  /** 122000: the name holds characters that the server doesn't take. */
  static requestChangeName = (nickname: string) => http.post('/api/v1/u/user/change/name', raw, { nickname })

  /** `avatarPath` is where the picture was uploaded to. 124000: only one change a day. */
  static requestChangeAvatar = (avatarPath: string) =>
    http.post('/api/v1/u/user/change/avatar', raw, { avatar_path: avatarPath })
}
