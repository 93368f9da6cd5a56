import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { rootNavigator } from '#platform'
import { endWordOnIphone } from '#sandbox/endWordOnIphone.ts'
import { Finger } from '#sandbox/Finger.ts'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const publish = '/api/v1/u/post/comment_publish'
const field = page.getByRole('textbox')
const send = page.getByRole('button', { name: '发送' })

async function openReplies() {
  // In the evening others have written since.
  const pages = await Promise.all([1, 2].map((page) => TopicApi.getTopicsMainList(page)))
  const posts = pages.flatMap(({ data }) => data!)
  const post = posts.find(({ user }) => user?.nickname === '麦屿工作室')!
  const [comment] = (await TopicApi.getCommentByPost(post.id!, 'new')).data!
  await openPage('/topic/comments', { comment })
  await expect.element(page.getByRole('heading', { name: '12条回复' })).toBeVisible()
  return comment
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  host.keyboardHeight.set(0)
})

test('an answer to a reply names whom it answers, until the fan gives it up with the keyboard', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  const { id, postId } = await openReplies()
  await page.getByText('海鸥说它明天想调休').click()
  await expect.element(field).toHaveFocus()
  host.keyboardHeight.set(270)
  await expect.element(field).toHaveAttribute('placeholder', '回复 麦屿工作室 :')
  await field.fill('同')
  endWordOnIphone(field.element())
  await field.fill('同意')
  await send.click()
  await told('评论成功')
  host.keyboardHeight.set(0)

  await page.getByText('海鸥说它明天想调休').click()
  host.keyboardHeight.set(270)
  await field.fill('算了')
  host.keyboardHeight.set(0)
  await expect.element(field).toHaveValue('')
  await field.fill('早安')
  await send.click()
  await vi.waitFor(async () =>
    expect(await world.fields(publish)).toMatchObject([
      { post_id: String(postId), content: '同意', parent_id: String(id), reply_user_id: '30006' },
      { content: '早安', parent_id: String(id), reply_user_id: '0' },
    ]),
  )
  await page.getByText('海鸥说它明天想调休').click()
  await expect.element(field).toHaveValue('算了')
})

test('a call takes no half-written answer, and the next tap on a reply brings the keyboard again', async () => {
  await openReplies()
  const reply = page.getByText('海鸥说它明天想调休')
  await reply.click()
  host.keyboardHeight.set(270)
  await field.fill('同意')
  host.visibility.set('background')
  host.keyboardHeight.set(0)
  host.visibility.set('foreground')
  await expect.element(field).not.toHaveFocus()
  await reply.click()
  await expect.element(field).toHaveFocus()
  await expect.element(field).toHaveValue('同意')
})

test('an answer that must wait for a phone number is still there afterwards', async () => {
  await openReplies()
  await page.getByText('海鸥说它明天想调休').click()
  host.keyboardHeight.set(270)
  await field.fill('同意')
  await send.click()
  await isOn('/topic/cert')
  host.keyboardHeight.set(0)
  rootNavigator.back()
  await expect.element(field).toHaveValue('同意')
  await expect.element(field).toHaveAttribute('placeholder', '回复 麦屿工作室 :')
})

test('the own comment is deleted with its page, others only by their writers', async () => {
  const [post] = (await TopicApi.getTopicsMainList(1)).data!
  await TopicApi.requestCert('13800000000', '246810')
  await TopicApi.sendCommnetByPost(post.id!, '晚安')
  const [own] = (await TopicApi.getCommentByPost(post.id!, 'new')).data!
  const opened = await openPage('/topic/comments', { comment: own })
  await page.getByText('晚安').click()
  await page.getByRole('button', { name: '删除' }).click()
  await opened.closed
  expect((await TopicApi.getCommentByPost(post.id!, 'new')).data?.some(({ id }) => id === own.id)).toBe(false)
})

test.for(['comment', 'reply'])('who deletes their %s far down stays there', async (kind) => {
  await TopicApi.requestCert('13800000000', '246810')
  await TopicApi.sendPost('', '晚安，港湾', '1', '')
  const [{ id }] = (await TopicApi.getUserPostList(10001)).data!
  await TopicApi.sendCommnetByPost(id!, '早安')
  const [comment] = (await TopicApi.getCommentByPost(id!, 'new')).data!
  const parentId = kind === 'reply' ? comment.id! : 0
  for (let at = 1; at <= 13; at++) {
    await TopicApi.sendCommnetByPost(id!, `第${at}句`, { parentId, replyUserId: 0 })
  }
  const further = await TopicApi.getCommentByPost(id!, 'new', { page: 2, parentId })
  const [deleted, last] = further
    .data!.slice(-2)
    .map(({ content }) => page.getByText(content!, { exact: true }))

  if (kind === 'reply') await openPage('/topic/comments', { comment })
  else await openPage('/topic/detail', { post_id: String(id) })
  await expect.element(page.getByText(/^第.+句$/).first()).toBeVisible()
  await vi.waitFor(async () => {
    await new Finger().wheel(195, 400, 0, 3000)
    expect(last.query()).not.toBeNull()
  })
  await deleted.click()
  const remove = page.getByRole('button', { name: '删除' })
  await remove.click()
  if (kind === 'comment') await remove.click()
  await told('删除成功')
  await expect.element(deleted).not.toBeInTheDocument()
  await expect.element(last).toBeInViewport()
})

test.for(['comment', 'reply', 'comment on its own page'])(
  'a deleted %s is gone, also when the others can’t be had again',
  async (kind) => {
    await TopicApi.requestCert('13800000000', '246810')
    await TopicApi.sendPost('', '晚安，港湾', '1', '')
    const [{ id }] = (await TopicApi.getUserPostList(10001)).data!
    await TopicApi.sendCommnetByPost(id!, '早安')
    const [comment] = (await TopicApi.getCommentByPost(id!, 'new')).data!
    await TopicApi.sendCommnetByPost(id!, '午安', { parentId: comment.id!, replyUserId: 0 })

    if (kind === 'reply') await openPage('/topic/comments', { comment })
    else await openPage('/topic/detail', { post_id: String(id) })
    const deleted = page.getByText(kind === 'reply' ? '午安' : '早安', { exact: true })
    await deleted.click()
    if (kind === 'comment on its own page') {
      await page.getByRole('button', { name: '回复', exact: true }).click()
      await isOn('/topic/comments')
      await expect.element(page.getByText('午安')).toBeVisible()
      await deleted.last().click()
    }
    await world.fault('/api/v1/a/post/comments', { status: 500 })
    const remove = page.getByRole('button', { name: '删除' })
    await remove.click()
    if (kind === 'comment') await remove.click()
    await told('删除成功')
    await expect.element(deleted).not.toBeInTheDocument()
  },
)
