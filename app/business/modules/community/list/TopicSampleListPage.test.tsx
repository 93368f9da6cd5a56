/*
 * Checks a topic's page in the browser: folding its text, ordering its posts, failing, and opening
 * a post or a picture. Each test starts from a reset sandbox and a new login.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const more = page.getByRole('button', { name: '点击查看更多' })
/**
 * Puts each request into one line, such as "105 new 1" for topic, order and page.
 */
const asked = async () =>
  (await world.fields('/api/v1/a/post/topic')).map(({ topic_id, tag, page }) => `${topic_id} ${tag} ${page}`)

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

test.each([
  ['more than two lines', 105, true],
  ['more than two lines between the margins, though not across the screen', 104, true],
  ['one line', 102, false],
])('a text of %s', async (_, topic_id, folds) => {
  // The likes line proves that the header is drawn; without that wait, a missing button would
  // prove nothing.
  await openPage('/topic/topic_sample_list', { topic_id })
  await expect.element(page.getByText(/^总赞数/)).toBeVisible()
  if (!folds) return expect(more.elements()).toHaveLength(0)
  await more.click()
  await page.getByRole('button', { name: '收起' }).click()
  await expect.element(more).toBeVisible()
})

test('a link opens a topic, whose posts come in the chosen order', async () => {
  await openPage('/topic/topic_sample_list', { topic_id: '105' })
  await page.getByRole('button', { name: '最热' }).click()
  await expect.element(page.getByRole('article').first()).toHaveTextContent('昨晚最后一首歌')
  await vi.waitFor(async () =>
    expect(await asked()).toEqual(expect.arrayContaining(['105 new 1', '105 hot 1'])),
  )
})

test('an order that can’t be had gives way to the one that stands there', async () => {
  await openPage('/topic/topic_sample_list', { topic_id: 105 })
  const hottest = page.getByRole('button', { name: '最热' })
  await expect.element(hottest).toBeVisible()
  // Set only after the page has loaded, so the newest posts stand there when the hottest fail.
  await world.fault('/api/v1/a/post/topic', { status: 500 })
  await hottest.click()
  await expect.element(page.getByRole('button', { name: '最新' })).toHaveAttribute('aria-pressed', 'true')
  await expect.element(hottest).toHaveAttribute('aria-pressed', 'false')
})

// The first answer is a failure with its own message. The second succeeds but has no data, which
// TopicSampleModel turns into a failure, so that the fan can retry.
test.each([
  ['that is gone says so', { code: 100002, msg: '没有找到这个话题' }, '没有找到这个话题'],
  ['that the answer lacks can be tried again', { body: '{"code":0}' }, '网络好像有点问题'],
])('a topic %s', async (_, answer, text) => {
  await world.fault('/api/v1/a/post/topic', answer)
  await openPage('/topic/topic_sample_list', { topic_id: 105 })
  await expect.element(page.getByText(text)).toBeVisible()
  await expect.element(page.getByRole('button', { name: '重试' })).toBeVisible()
})

test('a screen reader finds a button that opens a post, and once', async () => {
  await openPage('/topic/topic_sample_list', { topic_id: 105 })
  host.traffic.length = 0
  const comments = page.getByRole('button', { name: /^评论 \d/ })
  await comments.first().click()
  await expect.element(page.getByPlaceholder('写评论')).toBeVisible()
  // The button sits inside a card that opens the post as well; one tap must leave one row.
  expect(reported('lumaroo_post_feed').filter(({ action }) => action === 4)).toHaveLength(1)
})

test('the second of three pictures opens as the second, and can be saved', async () => {
  await openPage('/topic/topic_sample_list', { topic_id: 105 })
  // Counted from 0, so this is the second picture.
  await page.getByRole('button', { name: '查看大图' }).nth(1).click()
  const dialog = page.getByRole('button', { name: '保存图片' })
  await dialog.click()
  await told('已保存至您的手机相册')
  const [{ args }] = host.calls('com.vendra.common.native_call', 'saveAlbum')
  expect(JSON.stringify(args)).toContain('.webp')
})
