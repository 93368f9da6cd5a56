import { beforeEach, expect, test, vi } from 'vitest'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { LoginType } from '#login'
import { logIn, world } from '#sandbox/testing.ts'
import { EasyEvents, type EventName } from '#system/utils/EasyEvents.ts'
import { TopicCenterModel } from './TopicCenterModel.ts'
import { toggleThumb } from './toggleThumb.ts'

const toast = () => document.querySelector('[role=status]')?.textContent ?? null
const toPage = vi.spyOn(RouteToPage, 'toPage').mockReturnValue(null)
const newest = async () => (await TopicApi.getTopicsMainList(1)).data![0]

function count(name: EventName) {
  const heard = vi.fn()
  EasyEvents.register(name, { voidListener: heard })
  return heard
}

beforeEach(async () => {
  toPage.mockClear()
  document.querySelector('[role=status]')?.remove()
  await world.reset({ all: true })
  await logIn()
})

test('a like shows on every copy of the post once the server has counted it', async () => {
  const [post, other] = [await newest(), await newest()]
  const before = post.thumbNum!
  const liked = count('topicFavorOnce')
  const like = () => toggleThumb(post, (action) => TopicCenterModel.thumbPost(post.id!, action))

  await world.fault('/api/v1/u/post/give_thumb', { code: 100, msg: '这条内容已经不在了', times: 1 })
  await like()
  expect(toast()).toBe('这条内容已经不在了')
  expect([post.thumbNum, post.isGiveThumb, liked.mock.calls.length]).toEqual([before, 0, 0])
  await like()
  expect([other.thumbNum, other.isGiveThumb, liked.mock.calls.length]).toEqual([before + 1, 1, 1])
  await like()
  expect([other.thumbNum, other.isGiveThumb, liked.mock.calls.length]).toEqual([before, 2, 1])
})

test('who has no phone number bound is led to bind one, and told apart by what they wanted', async () => {
  const init = vi.spyOn(ReportHolder.topicCertReport, 'init')
  expect(await TopicCenterModel.sendPost('', '晚安', '1', '')).toBe(false)
  expect([toast(), init.mock.lastCall]).toEqual([null, [1]])
  expect(await TopicCenterModel.sendPostCommentInfo((await newest()).id!, '晚安')).toBe(false)
  expect([toast(), init.mock.lastCall]).toEqual(['评论失败', [2]])
  expect(toPage.mock.calls).toEqual([['/topic/cert'], ['/topic/cert']])
})

test('a post counts for the daily tasks; a refused one says why', async () => {
  await TopicApi.requestCert('13800000000', '246810')
  const sent = count('topicSendOnce')
  expect(await TopicCenterModel.sendPost('', '违规', '1', '')).toBe(false)
  expect([toast(), sent.mock.calls.length]).toEqual(['发帖失败:内容含有违规词', 0])
  expect(await TopicCenterModel.sendPost('', '晚安', '1', '')).toBe(true)
  expect([toast(), sent.mock.calls.length]).toEqual(['发帖成功', 1])
})

test('who closes the login dialog is told nothing', async () => {
  const { id } = await newest()
  await logIn(LoginType.device)
  LoginHelper.openLoginDialog = ({ onClose }) => onClose(false)
  expect(await TopicCenterModel.sendPostCommentInfo(id!, '晚安')).toBe(false)
  expect(await TopicCenterModel.sendPost('', '晚安', '1', '')).toBe(false)
  const post = await newest()
  await toggleThumb(post, (action) => TopicCenterModel.thumbPost(post.id!, action))
  expect(toast()).toBe(null)
})
