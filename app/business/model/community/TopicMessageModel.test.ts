/*
 * Drives a TopicMessageModel against the sandbox server and checks how many likes and comments it
 * calls unread. The sandbox holds 13 likes and 12 comments, hence the numbers that come back
 * through the tests. Two things outlive a model: the record in `Prefs` of what was seen, and the
 * server's log of requests, whose page numbers tell how far a count went.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TopicApi } from '#business/api/community/TopicApi.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { logIn, world } from '#sandbox/testing.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { TopicMessageModel } from './TopicMessageModel.ts'

const key = 'TopicMessageModel'
const likes = '/api/v1/u/post/message/thumb'

let messages: TopicMessageModel
const counts = () => [messages.unreadFavourCount, messages.unReadCommentCount, messages.isUnread]
const pagesOf = async (path: string) => (await world.fields(path)).map(({ page }) => page)

/**
 * Stands for a restart of the app: the new model has found nothing yet and must read what was seen
 * from `Prefs` again. The first call has no model to dispose of.
 */
function restart() {
  messages?.dispose()
  messages = new TopicMessageModel()
  messages.start()
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  await Prefs.remove(key)
  // The model waits five seconds for a count, which a slow machine may need.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  restart()
})
afterEach(() => {
  messages.dispose()
  vi.restoreAllMocks()
})

test('who never looked has everything new; what was looked at stays seen after a restart', async () => {
  await Prefs.setString(key, 'no json')
  expect(await messages.refreshUnread()).toBe(true)
  expect(counts()).toEqual([13, 12, true])
  // Page 1 brings 10 likes and page 2 the other 3; page 3 adds none, and that ends the count.
  expect(await pagesOf(likes)).toEqual(['1', '2', '3'])

  await messages.readFavour()
  expect(counts()).toEqual([0, 12, true])
  restart()
  await world.reset()
  await messages.refreshUnread()
  expect(counts()).toEqual([0, 12, true])
  expect(await pagesOf(likes)).toEqual(['1'])
})

test('only what came after the last look counts', async () => {
  const [received, comments] = [await TopicApi.getMessageFavour(1), await TopicApi.getMessageComment(1)]
  // Likes 0 to 2 are newer than like 3. The comparison is strict, so like 3 itself is seen, which
  // leaves 3.
  await messages.readFavour(received.data![3].createAt)
  await messages.readComment(comments.data![0].createAt)
  await messages.refreshUnread()
  expect(counts()).toEqual([3, 0, true])
})

test('a guest has no messages, and the server is not asked for any', async () => {
  await messages.refreshUnread()
  vi.useRealTimers()
  await logIn(LoginType.device)
  expect(counts()).toEqual([0, 0, false])
  await world.reset()
  expect(await messages.refreshUnread()).toBe(true)
  expect(counts()).toEqual([0, 0, false])
  expect(await pagesOf(likes)).toEqual([])
})

test('a server that fails, or says the same for ever, leaves a sound count', async () => {
  await messages.refreshUnread()
  await world.fault(likes, { status: 500, times: 1 })
  expect(await messages.refreshUnread()).toBe(false)
  // The failed count is dropped whole, and the numbers of the last finished one stay.
  expect(counts()).toEqual([13, 12, true])

  const { body } = await fetch(`${world.address}/api/v1/u/post/message/thumb?page=1`, {
    headers: { authorization: LoginHelper.token! },
  })
  // Each page now repeats the 10 likes of page 1. Page 2 adds no new key, so the count ends at 10
  // instead of running on.
  await world.fault(likes, { body: await new Response(body).text() })
  restart()
  expect(await messages.refreshUnread()).toBe(true)
  expect(counts()).toEqual([10, 12, true])
})

test('who asks during a count gets its answer, and the next one goes no further than to what is known', async () => {
  const letGo = await world.hold(likes)
  const asked = [messages.refreshUnread(), messages.refreshUnread()]
  const answered = vi.fn()
  void asked[1].then(answered)
  await vi.waitFor(async () => expect(await pagesOf(likes)).toEqual(['1']))
  expect(answered).not.toHaveBeenCalled()
  await letGo()
  await Promise.all(asked)
  await messages.refreshUnread()
  expect(counts()).toEqual([13, 12, true])
  expect(await pagesOf(likes)).toEqual(['1', '2', '3', '1'])
})

test('likes that come in during a count hide none of the others', async () => {
  const { data } = await TopicApi.getMessageFavour(0)
  // The count begins with 12 likes, and the newest one arrives after page 1. That moves like 5 on
  // to page 2, which brings 5 to 9; a count that stopped at the first known key would miss those
  // behind it.
  let received = data!.slice(1)
  vi.spyOn(TopicApi, 'getMessageFavour').mockImplementation(async (page) => {
    const answer = new HttpResult({ success: true, data: received.slice(page * 5 - 5, page * 5) })
    received = data!
    return answer
  })
  // A ReceivedCount takes its request function when the model is built, so the model must be made
  // after the spy.
  restart()
  await messages.refreshUnread()
  expect(messages.unreadFavourCount).toBe(12)
  await messages.refreshUnread()
  expect(messages.unreadFavourCount).toBe(13)
})

test('a count that began before the fan looked does not bring the number back', async () => {
  await messages.refreshUnread()
  const letGo = await world.hold(likes)
  const recount = messages.refreshUnread()
  // Clearing raises the round, so the held count finds itself outdated and drops what it found.
  await messages.readFavour()
  await letGo()
  await recount
  expect(messages.unreadFavourCount).toBe(0)
})

test('who logs in during a count has their own messages counted, also one who was away a moment', async () => {
  const letGo = await world.hold(likes)
  const count = messages.refreshUnread()
  vi.useRealTimers()
  await vi.waitFor(async () => expect(await pagesOf(likes)).toHaveLength(1))
  await logIn(LoginType.device)
  // The same fan again, so the version of `Login.fanChange` has to tell that the count must begin
  // anew.
  await logIn()
  const own = messages.refreshUnread()
  await letGo()
  expect(await Promise.all([count, own])).toEqual([true, true])
  expect(counts()).toEqual([13, 12, true])
})
