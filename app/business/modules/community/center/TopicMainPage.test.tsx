import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { PostListReporter } from '#business/report/community/PostListReporter.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { HomePageTopic } from './HomePageTopic.tsx'
import { TopicMainPage } from './TopicMainPage.tsx'

const posts = '/api/v1/a/post/list'
const rows = () =>
  reported('lumaroo_post_feed').map((row) => [row.action, row.source, row.feed_type, row.topic_id])

async function openSquare() {
  await openPage('/topic/messagedetail')
  rootNavigator.push(TopicMainPage.open)
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  host.traffic.length = 0
})

test('a square that can’t be had offers to try again, and still to write', async () => {
  await world.fault(posts, { status: 500, times: 1 })
  await openSquare()
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  await expect.element(page.getByRole('button', { name: '发帖' })).toBeVisible()
  await retry.click()
  await expect.element(page.getByText('澜澜在甲板上录了一段晚安')).toBeVisible()
})

test('who comes back to the square the next day reads no times of the day before', async () => {
  await openSquare()
  const recent = page.getByText(/分钟前$/)
  await expect.element(recent.first()).toBeVisible()
  host.visibility.set('background')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3_600_000 })
  host.visibility.set('foreground')
  await vi.waitFor(() => expect(recent.elements()).toEqual([]))
  expect(page.getByRole('article').elements()).not.toEqual([])
})

test('the square loads anew once the fan has another name, not with every balance nor twice for the next fan', async () => {
  await openSquare()
  await answered()
  const user = serviceLocator.get(UserModel)
  const asksAfter = async (deed: () => Promise<unknown>) => {
    await world.reset()
    await deed()
    await answered()
    return (await world.fields(posts)).filter(({ page }) => page === '1').length
  }
  expect(await asksAfter(() => user.refreshUserInfo())).toBe(0)
  expect(await asksAfter(() => user.changeName('小满早睡'))).toBe(1)
  expect(await asksAfter(() => logIn(LoginType.weChat))).toBe(1)
})

test('rows say which way a fan came to a topic', async () => {
  PostListReporter.source_from = 2
  PostListReporter.feed_from = 1
  await openSquare()
  await page.getByRole('button', { name: '晚安港湾留言板 HOT' }).first().click()
  await vi.waitFor(() =>
    expect(rows()).toEqual([
      [1, 2, 1, ''],
      [3, 4, 2, '101'],
      [1, 4, 2, ''],
    ]),
  )
})

test('the home tab shows six hot topics at most, and keeps room for five', async () => {
  const hot = serviceLocator.get(TopicHotModel)
  await Promise.all([hot.loadCenterData(), serviceLocator.get(HomePageModel).refreshData()])
  const { container } = await render(<HomePageTopic />)
  const cells = () =>
    [...container.querySelectorAll('section > div:last-child > *')].map((cell) => cell.textContent)
  expect(cells()).toHaveLength(6)
  hot.hotTopicList = hot.hotTopicList.slice(0, 3)
  hot.notifyListeners()
  await vi.waitFor(() =>
    expect(cells()).toEqual([
      '晚安港湾留言板HOT',
      '今夜放灯，写一句给她HOT',
      '被麦屿叫醒的第七天NEW',
      '',
      '',
    ]),
  )
})
