/*
 * Tests the fan's messages in the browser: the counts of new ones, answering a received comment,
 * and what happens to the lists when a comment or post is deleted. Expected texts and ids come
 * from the sandbox's own answers, fetched through TopicApi before the page opens. Deletions go
 * straight through TopicCenterModel, as if done on another page, so that the open list has to
 * follow by itself.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import type { ReportTable } from '#tellus'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

const publish = '/api/v1/u/post/comment_publish'
const field = page.getByPlaceholder('写回复:')
const send = page.getByRole('button', { name: '发送' })
const message = (text: string) => page.getByRole('article').filter({ hasText: text })
/**
 * Matches the name exactly, so that no button with a longer name containing these characters is
 * hit.
 */
const replyTo = (text: string) => message(text).getByRole('button', { name: '回复', exact: true }).click()
const rows = (table: ReportTable) => reported(table).map(({ action }) => action)

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  // The stored state has its own key; removed, it can't carry what one test has read into the
  // next.
  await Prefs.remove('TopicMessageModel')
  host.traffic.length = 0
})

test('what a fan has looked at is not new any more, even if it came after the last count', async () => {
  const messages = serviceLocator.get(TopicMessageModel)
  await openPage('/topic/my_message')
  // Likes are marked as read first and counted afterwards, so the count starts from a known state
  // while 12 comments stay unread.
  await messages.readFavour()
  await messages.refreshUnread()
  const likes = page.getByRole('button', { name: /^收到的赞/ })
  const comments = page.getByRole('button', { name: /^收到的评论/ })
  await expect.element(likes).toHaveTextContent('收到的赞')
  await expect.element(comments).toHaveTextContent('收到的评论12')
  await likes.click()
  await expect.element(page.getByText('赞了这条帖子').first()).toBeVisible()
  rootNavigator.back()
  await messages.refreshUnread()
  // Anchored at both ends, the pattern allows no number behind the words. The plain text further
  // up would match with one, too.
  await expect.element(likes).toHaveTextContent(/^收到的赞$/)
  await expect.element(comments).toHaveTextContent('收到的评论12')
  expect(rows('lumaroo_notice_list')).toEqual([1, 2])
})

test('answers stand under the right comment and outlive the way to the phone number', async () => {
  const { data } = await TopicApi.getMessageComment(1)
  // Two kinds of message are needed: a comment directly on a post, and a comment that is itself a
  // reply and so has a parentId.
  const onPost = data!.find(({ comment, parentComment }) => comment && !parentComment)!
  const onReply = data!.find(({ comment }) => comment?.parentId)!
  await openPage('/topic/my_received_comment')

  await replyTo(onPost.comment!.content!)
  await expect.element(field).toHaveFocus()
  await send.click()
  await told('你需要写点东西')
  // The leading space is deliberate: it must come back after the detour and arrive in the request
  // untouched.
  await field.fill(' 好呀')
  await send.click()
  await told('回复失败')
  expect(rootNavigator.top?.name).toBe('/topic/cert')
  rootNavigator.back()
  await expect.element(field).toHaveValue(' 好呀')
  await TopicApi.requestCert('13800000000', '246810')
  await send.click()
  await told('回复成功')
  await expect.element(field).not.toBeInTheDocument()

  await replyTo(onReply.comment!.content!)
  await field.fill('晚安')
  // Going back closes the sheet without sending. Opened again for the same message, it has to
  // bring back the text.
  rootNavigator.back()
  await replyTo(onReply.comment!.content!)
  await expect.element(field).toHaveValue('晚安')
  await send.click()
  await vi.waitFor(async () => expect(await world.requests(publish)).toHaveLength(3))
  const { comment, post } = onReply
  // The first request is the refused one and is skipped. Answering a comment on the post names
  // that comment as parent and user 0; answering a reply keeps the reply's own parent and names
  // its writer, so both end up under the root comment.
  expect((await world.fields(publish)).slice(1)).toEqual([
    expect.objectContaining({ parent_id: `${onPost.comment!.id}`, reply_user_id: '0', content: ' 好呀' }),
    expect.objectContaining({
      post_id: `${post!.id}`,
      parent_id: `${comment!.parentId}`,
      reply_user_id: `${comment!.userId}`,
    }),
  ])
  // 1 is the page, 3 an opened sheet, 4 a tap on send. The first sheet has three taps (empty,
  // refused, accepted); the second is opened twice and sent once.
  expect(rows('lumaroo_notice_comment_list')).toEqual([1, 3, 4, 4, 4, 3, 3, 4])
})

test('an answer under way closes its own sheet or nothing', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  // Keeps the answer back until letGo is called, so the sheet can be left while the reply is under
  // way.
  const letGo = await world.hold(publish)
  const list = await openPage('/topic/my_received_comment')
  await page.getByRole('button', { name: '回复', exact: true }).first().click()
  await field.fill('晚安')
  await send.click()
  rootNavigator.back()
  // told is called before the answer is released, so the message can't slip by unseen. The list
  // must still be open then: the sheet has already gone, and a second step back would close the
  // list.
  await Promise.all([told('回复成功'), letGo()])
  expect(list.isOpen).toBe(true)
})

test('what the fan has deleted is gone from the received at once, and can’t be answered', async () => {
  const { data } = await TopicApi.getMessageComment(1)
  // Only comments on posts of user 10001 count, as the test goes on to delete such a post. The
  // first two are used.
  const own = data!.filter(({ comment, post }) => comment && post?.user?.id === 10001)
  const [first, second] = own.map(({ comment }) => message(comment!.content!))
  const [{ comment, post }] = own
  await openPage('/topic/my_received_comment')
  await expect.element(first).toBeVisible()
  // No fresh list can arrive from now on, so the changes below come from the deletion itself.
  await world.hold('/api/v1/u/post/message/comment')
  await TopicCenterModel.deleteComment(post!.id!, comment!.id!)
  await expect.element(first).not.toBeInTheDocument()
  // The message of a deleted comment stays, with this text in its place and no button to reply.
  // Once the post is deleted, the second message goes altogether.
  const gone = message('抱歉，帖子出现了错误')
  await expect.element(gone).toBeInTheDocument()
  expect(gone.getByRole('button', { name: '回复' }).query()).toBeNull()
  await expect.element(second).toBeVisible()
  await TopicCenterModel.deletePost(post!.id!)
  await expect.element(second).not.toBeInTheDocument()
})

test('the likes of a comment that the fan has deleted are gone at once', async () => {
  const { data } = await TopicApi.getMessageFavour(1)
  const { comment, post } = data!.find((like) => like.comment)!
  await openPage('/topic/my_received_favour')
  const likes = message(comment!.content!)
  await expect.element(likes.first()).toBeVisible()
  // Held for the same reason as above. Unlike a received comment, the likes leave no row behind.
  await world.hold('/api/v1/u/post/message/thumb')
  await TopicCenterModel.deleteComment(post!.id!, comment!.id!)
  await expect.element(likes).not.toBeInTheDocument()
})

test('a list that can’t be had is tried again', async () => {
  // Fails a single time, so the retry gets the real list.
  await world.fault('/api/v1/u/post/message/comment', { status: 500, times: 1 })
  await openPage('/topic/my_received_comment')
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByRole('article').first()).toBeVisible()
})
