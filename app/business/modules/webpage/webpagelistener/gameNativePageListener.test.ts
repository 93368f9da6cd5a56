/*
 * Exercises the game listener channel by channel against a sandbox server and a scripted native
 * host. Before each test the world is reset, a page is opened and the shared game store is filled
 * with the game, star and high score that the answers read. The tests then plant server faults or
 * native replies, ask as a game would, and compare the returned text and, where it matters, the
 * requests that reached the server.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { StarRankGameDataStore } from '#business/api/star_rank/StarRankGameDataStore.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { type EntryHandle, serviceLocator } from '#platform'
import { host, logIn, openPage, world } from '#sandbox/testing.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { gameNativePageListener } from './gameNativePageListener.ts'

const ads = 'com.vendra.ad/main'
const page = {} as EntryHandle
/**
 * A channel carries text only, so strings pass unchanged and anything else is sent as JSON.
 */
async function ask(channel: string, message: unknown = '') {
  const text = typeof message === 'string' ? message : JSON.stringify(message)
  return gameNativePageListener().func(page, channel, text)
}

beforeEach(async () => {
  await world.reset({ all: true })
  await openPage('/star_rank/main')
  // Set after the page has opened, so these are the values in the store when a test begins.
  Object.assign(StarRankGameDataStore, { type: 'stars', starid: 1, starName: '澜澜', hightScore: 20 })
})

test('a game knows the fan, with balances that are never below 0, and for whom it is played', async () => {
  const user = serviceLocator.get(UserModel)
  // The balances load on their own time. Written before that, the values below could be replaced
  // when the server's arrive.
  await vi.waitFor(() => expect(user.energy).toBeGreaterThan(0))
  Object.assign(user, { energy: -5, coin: 12 })
  const { ret } = JSON.parse((await ask('GetUserInfo'))!)
  // Energy -5 is raised to `0` and coin 12 becomes `12.0`. The star is text here but a number in
  // the team's answer below.
  expect(ret).toMatchObject({ energy: '0', coin: '12.0', star_id: '1', nper: null, userId: user.userId })
  expect(await ask('GetTeamInfo')).toBe(
    '{"code":"200","ret":{"nper":null,"star_id":1,"hightScore":20,"starname":"澜澜"}}',
  )
})

// Rows hold the title, the faults by HTTP method, the expected result and the number of POST
// requests. GET fetches the price and POST pays it, so a failed GET must leave 0 payments.
test.each([
  ['is paid once', {}, '1', 1],
  ['without coins', { post: { code: 801, msg: '澄悦币不足' } }, '0', 1],
  ['that the server refuses', { post: { code: 5, msg: '不行' } }, '2', 1],
  ['without a price is not paid', { get: { code: 5, msg: '不行' } }, '2', 0],
])('a revive %s', async (_, faults: { post?: object; get?: object }, result, payments) => {
  const path = '/api/v1/a/spend_money'
  for (const [method, body] of Object.entries(faults)) {
    await world.fault(path, { method: method.toUpperCase(), body: JSON.stringify(body) })
  }
  expect(await ask('CostMoney', { source: 'revive' })).toBe(`{"code":"200","ret":{"result":${result}}}`)
  const posts = (await world.requests(path)).filter(({ method }) => method === 'POST')
  expect(posts).toHaveLength(payments)
})

test('scores reach the server as they were posted, and its code comes back', async () => {
  const post = (message: unknown) => ask('PostGameResult', message)
  expect(await post({ score: 1234 })).toBe('{"code":"200","ret":{"result":"0"}}')
  // A status of 500 comes back to the game as code -1, and the request is still among those
  // counted below.
  await world.fault('/api/v2/a/pick/point_game', { status: 500 })
  expect(await post({ score: '7' })).toBe('{"code":"200","ret":{"result":"-1"}}')
  // The number 1234 and the text `7` both arrive as text.
  const sent = await world.fields('/api/v2/a/pick/point_game')
  expect(sent).toMatchObject([{ star_id: '1', game: 'stars', score: '1234' }, { score: '7' }])
})

test.each([
  ['CostMoney', { source: 'revive' }, '/api/v1/a/spend_money'],
  ['PostGameResult', { score: 7 }, '/api/v2/a/pick/point_game'],
])('%s is not for another account that logs in meanwhile', async (channel, message, path) => {
  await logIn()
  // Only the first request is turned away. A repeat after the login would get past this fault, so
  // the single request counted at the end proves that nothing was sent again in the new account's
  // name.
  await world.fault(path, { status: 401, body: '{"code":100402}', times: 1 })
  const dialog = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementation(async ({ onClose }) => {
    await logIn(LoginType.weChat)
    onClose(true)
  })
  await ask(channel, message)
  dialog.mockRestore()
  expect(await world.requests(path)).toHaveLength(1)
})

// The first show fails and so does the load, which also reports an error. A later show succeeds,
// and the game hears only that final result.
test('an ad has one outcome, after all tries', async () => {
  let shows = 0
  host.answer(ads, 'showRewardAd', () => {
    shows++
    if (shows === 1) return false
    for (const name of ['onVideoComplete', 'onAdClose']) {
      // The timeout delivers the events after the show call has returned its `true`.
      setTimeout(() => host.emit('com.vendra.ad/callback', { name }))
    }
    return true
  })
  host.answer(ads, 'loadRewardAd', () => {
    setTimeout(() => host.emit('com.vendra.ad/callback', { name: 'onError' }))
    return false
  })
  expect(await ask('ShowAd')).toBe('{"code":"200","ret":{"result":"1"}}')
})

test('what a game stores lies apart from what the app stores', async () => {
  await Prefs.setString('token', 'secret')
  expect(await ask('GetPrefs', { key: 'token' })).toBe('{"code":"200","ret":""}')
  // A quote, a backslash and a line break check that the text survives the JSON in both
  // directions.
  expect(await ask('SetPrefs', { key: 'token', value: '"\\\n' })).toBe('{"code":"200"}')
  expect(JSON.parse((await ask('GetPrefs', { key: 'token' }))!).ret).toBe('"\\\n')
  expect(await Prefs.get('token', 'string', '')).toBe('secret')
  // `SavePref` and `GetPref` are declared as channels but have no answer. `toString` checks that
  // names inherited by plain objects are not mistaken for channels.
  for (const channel of ['SavePref', 'GetPref', 'Other', 'toString']) {
    expect(await ask(channel, { key: 'token', value: 'x' })).toBe('{code:404,ret:{}}')
  }
})

test('props and power come with the server’s record or its code', async () => {
  const power = JSON.parse((await ask('CostPower'))!)
  expect(power).toMatchObject({ code: '200', ret: { game: 'stars', num: 4, max_power: 5 } })
  expect(JSON.parse((await ask('GetPropInfo'))!).ret).toHaveLength(3)
  // The refusal's code 123 comes back twice, both times as text.
  await world.fault('/api/v1/a/game/buy_prop', { body: JSON.stringify({ code: 123, msg: '没有了' }) })
  expect(await ask('BuyProp', { id: 3 })).toBe('{"code":"123","ret":{"result":"123"}}')
})
