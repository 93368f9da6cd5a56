/*
 * Drives a post's page in the browser against a sandbox server: writing and sending a comment,
 * choosing the order, deleting the post and trying again after a failure. The tests share the
 * sandbox's state, so a reset and a fresh login come before each. They play the fan's taps through
 * page locators, then check three sides: what the fan sees, which requests went out and which
 * report rows were written. world.fault decides how a path answers, and world.hold keeps its
 * answer back, which lets a test act while a request is still under way.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { UserBean } from '#business/bean/community/UserBean.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { rootNavigator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { TopicMainPage } from '../center/TopicMainPage.tsx'
import { TopicCenterModel } from '../model/TopicCenterModel.ts'

const publish = '/api/v1/u/post/comment_publish'
const send = page.getByRole('button', { name: '发送' })
const rows = () => reported('lumaroo_post_detail').map(({ action }) => action)

/**
 * Looks through the first three pages of the main list, fetched together, and takes the first post
 * of that writer. A nickname found on none of them gives undefined in spite of the "!", and the
 * test then fails where it destructures the post.
 */
async function postBy(nickname: string) {
  const pages = await Promise.all([1, 2, 3].map((at) => TopicApi.getTopicsMainList(at)))
  return pages.flatMap(({ data }) => data ?? []).find(({ user }) => user?.nickname === nickname)!
}

/**
 * The post comes from the list of user 10001, and the status has to be 50; the first that fits is
 * taken.
 */
async function publishedPost() {
  const { data } = await TopicApi.getUserPostList(10001)
  return data!.find(({ status }) => status === 50)!
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  // Cleared last, so that the rows a test compares begin with its own page and not with the login.
  host.traffic.length = 0
})

test('a comment outlives the way to the phone number, and then stands on top', async () => {
  const { id } = await postBy('麦屿工作室')
  await openPage('/topic/detail', { post_id: String(id) })
  const field = page.getByPlaceholder('写评论')
  await send.click()
  await told('你需要写点东西')

  await field.fill('明天还叫我')
  await send.click()
  await told('评论失败')
  expect(rootNavigator.top?.name).toBe('/topic/cert')
  rootNavigator.back()
  await expect.element(field).toHaveValue('明天还叫我')

  await TopicApi.requestCert('13800000000', '246810')
  // Clicks on the element itself follow each other in one go, without the wait of a locator's
  // click, so the second one falls while the first is still being sent.
  const button = send.element() as HTMLElement
  button.click()
  button.click()
  await told('评论成功')
  await expect.element(field).toHaveValue('')
  // The first article is the post in the list's header, so the newest comment is the second.
  await expect.element(page.getByRole('article').nth(1)).toHaveTextContent('明天还叫我')
  await expect.element(page.getByText('评论（24）')).toBeVisible()
  // Four taps on send give two requests: the empty text asks for nothing, the refused try is one,
  // and the double tap adds only one more. The count agrees, as it goes from 23 to 24.
  expect(await world.requests(publish)).toHaveLength(2)
  expect(rows()).toEqual([1, 15, 15, 15])
})

test('the card that led to a post counts the fan’s comment', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  await openPage('/topic/topic_sample_list', { topic_id: 105 })
  const card = page.getByRole('article').first()
  await expect.element(card).toBeVisible()
  // Beside it stands the number of likes.
  const count = () => Number(card.element().querySelector('footer > img')?.nextSibling?.textContent)
  // Read before the card is opened, as the sandbox's number is not fixed here; the end of the test
  // compares with it.
  const before = count()
  await card.click({ position: { x: 195, y: 5 } })
  await page.getByPlaceholder('写评论').fill('明天还叫我')
  await send.click()
  await told('评论成功')
  rootNavigator.back()
  // The card changes only after the post has been loaded again: TopicDetailModel then writes the
  // new commentNum into the beans that show the post and announces them. That load may end after
  // the way back, hence the waiting.
  await vi.waitFor(() => expect(count()).toBe(before + 1))
})

test('a comment without a network says so, and one refused late opens nothing over another page', async () => {
  const { id } = await postBy('麦屿工作室')
  const opened = await openPage('/topic/detail', { post_id: String(id) })
  await page.getByPlaceholder('写评论').fill('明天还叫我')
  host.network.set('none')
  await send.click()
  await told('网络连接失败，请检查网络后重试')
  host.network.set('wifi')

  // The element is taken while the page is open. Click and close then run without a pause, so the
  // refusal comes when the page has gone; the way to the phone number, open in the first test,
  // must not open here.
  const button = send.element() as HTMLElement
  button.click()
  opened.close()
  await told('评论失败')
  expect(rootNavigator.top?.name).toBe('/home')
  await openPage('/topic/detail', { post_id: String(id) })
  await expect.element(page.getByPlaceholder('写评论')).toHaveValue('明天还叫我')
})

test('a half-written comment waits for the fan to come back, but not while it is on its way', async () => {
  const { id } = await postBy('麦屿工作室')
  const field = page.getByPlaceholder('写评论')
  const open = () => openPage('/topic/detail', { post_id: String(id) })
  const first = await open()
  await field.fill('明天还叫')
  first.close()
  const second = await open()
  await expect.element(field).toHaveValue('明天还叫')
  // With the answer held back, the comment is still on its way when the second page closes. The
  // third page must then start empty, or the fan could send the same text twice.
  await world.hold(publish)
  await send.click()
  second.close()
  await open()
  await expect.element(field).toHaveValue('')
})

test('the order of the comments is asked for once, and said with every tap', async () => {
  const { id } = await postBy('麦屿工作室')
  await openPage('/topic/detail', { post_id: String(id) })
  await expect.element(page.getByText('评论（23）')).toBeVisible()
  await page.getByRole('button', { name: '最新' }).click()
  await page.getByRole('button', { name: '最热' }).click()
  await expect.element(page.getByRole('article').nth(1)).toHaveTextContent('他说“早安”的时候停了半秒')
  const asked = await world.fields('/api/v1/a/post/comments')
  // Opening asks for "new", so a tap on that same order needs no request, and only "hot" adds one.
  // The rows still show both taps: 1 for the page, 8 for the newest, 7 for the hottest.
  expect(asked.map(({ tag, page }) => `${tag} ${page}`)).toEqual(['new 1', 'hot 1'])
  expect(rows()).toEqual([1, 8, 7])
})

test('only our own pages offer to delete a post, and then all that show it close', async () => {
  const own = await publishedPost()
  const [comment] = (await TopicApi.getCommentByPost(own.id!, 'new')).data!
  const post_id = String(own.id)
  const remove = page.getByRole('button', { name: '删除' })
  const linked = await openPage('/topic/detail', { post_id, deleteFlag: 'true' })
  // The delete button waits for the post's data, so its absence proves something only once the
  // post's text is there.
  await expect.element(page.getByText(own.post!)).toBeVisible()
  expect(remove.elements()).toHaveLength(0)

  // Piles up pages over the linked one: the replies to a comment, the writer's page, and the same
  // post again, now with a true deleteFlag. Deleting on top must close the two lower pages as
  // well, and leave the writer's page standing.
  const replies = HomePageRouteHelper.toCommentPage(comment)
  await expect.element(page.getByRole('heading', { name: /条回复$/ })).toBeVisible()
  HomePageRouteHelper.toMineMainPage(own.user!)
  await isOn('/topic/mine')
  HomePageRouteHelper.toTopicDetailPage(own.id, { deleteFlag: true })
  await remove.click()
  await page.getByRole('button', { name: '取消' }).click()
  expect(await world.requests('/api/v1/u/post/del')).toHaveLength(0)
  await remove.click()
  await page.getByRole('button', { name: '确定' }).click()
  await told('删除成功')
  await isOn('/topic/mine')
  expect([linked.isOpen, replies?.isOpen]).toEqual([false, false])
})

test.for([
  ['the square', '/api/v1/a/post/list', () => rootNavigator.push(TopicMainPage.open)],
  ['its topic', '/api/v1/a/post/topic', () => HomePageRouteHelper.toTopicSamplePage(105)],
  [
    'its writer’s page',
    '/api/v1/u/post/user_list',
    () => HomePageRouteHelper.toMineMainPage(new UserBean({ id: 10001 })),
  ],
] as const)('a deleted post is gone from %s at once', async ([, path, open]) => {
  const own = await publishedPost()
  const shown = page.getByText(own.post!)
  // Another page opens first, so that the fault is in place before the list under test makes its
  // first request.
  await openPage('/topic/messagedetail')
  await world.fault(path, { data: { posts: [own] } })
  open()
  await expect.element(shown).toBeVisible()
  // From here the list can't get a new answer, so the post can only vanish because the list itself
  // drops it.
  await world.hold(path)
  await TopicCenterModel.deletePost(own.id!)
  await expect.element(shown).not.toBeInTheDocument()
})

test('a post that can’t be had is tried again, and one that is there stays', async () => {
  const { id, post } = await postBy('退潮以后')
  const detail = '/api/v1/a/post/detail'
  await world.fault(detail, { status: 500, times: 1 })
  await openPage('/topic/detail', { post_id: String(id) })
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText(post!)).toBeVisible()

  // Without "times" the fault stays. Closing the page pushed on top makes the post's page reload,
  // which is the third request after the failed one and the retry; its failure must not push out
  // the post already shown.
  await world.fault(detail, { status: 500 })
  const above = rootNavigator.push(() => null)
  above.close()
  await vi.waitFor(async () => expect(await world.requests(detail)).toHaveLength(3))
  await expect.element(page.getByText(post!)).toBeVisible()
})
