/*
 * Runs the member page in a browser against the sandbox server and checks what fans see and what
 * is reported. Each test starts from a reset world with a logged-in fan, then bends single answers
 * with world.fault before opening the page. Together they cover the fan's own page, another
 * member's, a login on the way, and a reload that fails.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'

const posts = '/api/v1/u/post/user_list'
const edit = page.getByRole('button', { name: '编辑资料' })
const me = (fields: object) => ({ data: { id: 10001, ...fields } })
/**
 * Reduces each report to its action and feed, so [1, 3] is a visit to one's own page and [1, 4]
 * one to another member.
 */
const rows = () => reported('lumaroo_post_feed').map((row) => [row.action, row.feed_type])

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  serviceLocator.get(UserModel).clearShowVerifyState()
  // Emptied last, so that the traffic of the reset and the login is not left in it.
  host.traffic.length = 0
})

test('fans see themselves as the server knows them, and hear once that their avatar was refused', async () => {
  // Within this test 20 brings the refusal and 10 the mark of an avatar still waiting. The
  // nickname differs from the user_name passed in, which shows that the header takes the server's
  // name.
  await world.fault('/api/v1/a/me', me({ nickname: '小满不睡觉', avatar_review: 20 }))
  const params = { userid: '10001', user_name: '旧名字' }
  const opened = await openPage('/topic/mine', params)
  const refusal = page.getByText('您提交的头像未通过平台审核，请修改后重新提交')
  await expect.element(refusal).toBeVisible()
  // Closes the notice, not the page: the heading and the posts' title are still expected after it.
  rootNavigator.back()
  await expect.element(refusal).not.toBeInTheDocument()
  await expect.element(page.getByRole('heading', { name: '小满不睡觉' })).toBeVisible()
  await expect.element(page.getByText('我发布的')).toBeVisible()
  await expect.element(page.getByText('审核不通过')).toBeVisible()
  await expect.element(edit).toBeVisible()
  expect(rows()).toEqual([[1, 3]])

  opened.close()
  // The second visit gets another review state, so the notice must stay away while the waiting
  // mark shows.
  await world.fault('/api/v1/a/me', me({ nickname: '小满不睡觉', avatar_review: 10 }))
  await openPage('/topic/mine', params)
  // Beside the name, and on the post that waits as well.
  await vi.waitFor(() => expect(page.getByText('审核中').elements()).toHaveLength(2))
  expect(refusal.elements()).toHaveLength(0)
})

test('another member is shown as they were on the way here', async () => {
  await openPage('/topic/mine', { userid: '30006', user_name: '麦屿工作室', userIdentity: 'official' })
  await expect.element(page.getByText('Ta发布的')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: '麦屿工作室 官方' })).toBeVisible()
  await expect.element(page.getByText('今天的闹铃是在防波堤上录的')).toBeVisible()
  // Another member's page offers no way to edit, and reports feed 4.
  expect(edit.elements()).toHaveLength(0)
  expect(rows()).toEqual([[1, 4]])
})

test('who logs in on their own page finds it theirs', async () => {
  await logIn(LoginType.weChat)
  // The first login serves to learn this account's id. The login further down changes the account,
  // so the page opens as someone else's at first.
  const userid = String(LoginHelper.uid)
  // Stands in for the dialog: it logs in straight away and reports success to whoever asked.
  LoginHelper.openLoginDialog = async ({ onClose }) => {
    await logIn(LoginType.weChat)
    onClose(true)
  }
  await logIn()
  // Fails the first request for posts alone, so that the login comes in between and the posts then
  // load for the new account.
  await world.fault(posts, { status: 401, body: '{"code":100402}', times: 1 })
  await openPage('/topic/mine', { userid, user_name: '旧名字' })
  await expect.element(page.getByText('我发布的')).toBeVisible()
  await expect.element(edit).toBeVisible()
  await expect.element(page.getByText('审核不通过')).toBeVisible()
  // A single row with feed 3: the visit is reported after the login, not as a visit to another
  // member before it.
  expect(rows()).toEqual([[1, 3]])
})

test('a failed reload takes no post away, and a deleted post goes', async () => {
  await openPage('/topic/mine', { userid: '10001' })
  const sold = page.getByText('出两张前排，价格私聊。')
  await expect.element(sold).toBeVisible()
  await world.fault(posts, { status: 500, times: 1 })
  // Covers the page with an empty one and uncovers it at once, which sets off the reload.
  rootNavigator.push(() => null).close()
  // Without this wait the next check could pass before the failing reload has taken place, and
  // would prove nothing.
  await vi.waitFor(async () => expect((await world.requests(posts)).length).toBeGreaterThan(2))
  await expect.element(sold).toBeVisible()

  await sold.click()
  await page.getByRole('button', { name: '删除' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(sold).not.toBeInTheDocument()
  await expect.element(page.getByText('我发布的')).toBeVisible()
})
