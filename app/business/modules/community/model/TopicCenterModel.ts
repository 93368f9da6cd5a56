import { type Id, type ThumbAction, TopicApi } from '#business/api/community/TopicApi.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { type EntryInfo, rootNavigator } from '#platform'
import { EasyEvents } from '#system/utils/EasyEvents.ts'

/** What a fan does with posts and comments. Each tells the fan how it went, and answers whether it took. */
export class TopicCenterModel {
  static async thumbPost(postId: Id, action: ThumbAction) {
    const result = await TopicApi.postThumb(postId, action)
    if (action === '1' && !result.failed) EasyEvents.notify({ name: 'topicFavorOnce' })
    return result
  }

  /** Taking a like back counts for the daily tasks too. */
  static async thumbComment(commentId: Id, action: ThumbAction) {
    const result = await TopicApi.postCommentThumb(commentId, action)
    if (!result.failed) EasyEvents.notify({ name: 'topicFavorOnce' })
    return result
  }

  static async deletePost(postId: Id): Promise<boolean> {
    const isDeleted = told(await TopicApi.userPostDel(postId), '删除成功', '删除失败')
    if (isDeleted) EasyEvents.notify({ name: 'topicPostDeleted', payload: String(postId) })
    return isDeleted
  }

  static async deleteComment(postId: Id, commentId: Id): Promise<boolean> {
    const isDeleted = told(await TopicApi.userPostCommentDel(postId, commentId), '删除成功', '删除失败')
    if (isDeleted) EasyEvents.notify({ name: 'topicCommentDeleted', payload: String(commentId) })
    return isDeleted
  }

  static sendPostCommentInfo(postId: Id, text: string): Promise<boolean> {
    return TopicCenterModel.sendPostCommentReplyInfo(postId, text, null)
  }

  /** `parentId` is the comment on the post that the reply stands under; `replyUserId` 0 answers that one. */
  static async sendPostCommentReplyInfo(
    postId: Id,
    text: string,
    reply: { parentId: Id; replyUserId: Id } | null,
    { success = '评论成功', failure = '评论失败' } = {},
  ): Promise<boolean> {
    const { top } = rootNavigator
    const result = await TopicApi.sendCommnetByPost(postId, text, reply)
    askForPhone(result, 2, top)
    return told(result, success, failure)
  }

  /** The pictures are uploaded already; ids and paths are joined by commas. */
  static async sendPost(
    topicIds: string,
    text: string,
    fileType: string,
    filePaths: string,
  ): Promise<boolean> {
    const { top } = rootNavigator
    const result = await TopicApi.sendPost(topicIds, text, fileType, filePaths)
    if (askForPhone(result, 1, top)) return false
    const { success, errMsg } = result
    if (success) {
      EasyEvents.notify({ name: 'topicSendOnce' })
      KToast.show('发帖成功')
    } else tellFailure(result, {}, errMsg === null ? '发帖失败' : `发帖失败:${errMsg}`)
    return success
  }
}

function told(result: HttpResult<unknown>, done: string, failed: string): boolean {
  if (result.success) KToast.show(done)
  // Without an answer it is the network, and the result says so.
  else tellFailure(result, {}, result.code === -1 ? undefined : failed)
  return result.success
}

/** Opens the page where a phone number is bound, when the server wants one and the fan is still where they wrote. */
function askForPhone({ code }: HttpResult<unknown>, source: number, writtenOn: EntryInfo | null): boolean {
  if (code !== 602 || rootNavigator.top !== writtenOn) return false
  ReportHolder.topicCertReport.init(source)
  RouteToPage.toPage('/topic/cert')
  return true
}
