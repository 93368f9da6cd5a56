/*
 * Exercises the profile, balances and owned alarms of `UserModel` against the sandbox server,
 * whose answers `world.fault` sets and `world.hold` delays. A fault with `times` is used up first
 * and then the one set before it answers, so the lasting answer is set before the passing failure.
 * The model made before each test isn't started; tests that depend on what `start()` sets going
 * call it themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { BalanceInfo } from '#business/bean/user/BalanceInfo.ts'
import { UserInfo } from '#business/bean/user/UserInfo.ts'
import { Login, LoginType } from '#login'
import { serviceLocator } from '#platform'
import { host, logIn, openPage, world } from '#sandbox/testing.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { UserModel } from './UserModel.ts'

const me = '/api/v1/a/me'
const owned = '/api/v1/a/user/my_unlock_alarms'
const changeName = '/api/v1/u/user/change/name'
const changeAvatar = '/api/v1/u/user/change/avatar'
const energy = (balance: number) => ({ data: { balance_info: [{ type: 'energy', balance }] } })
const alarms = (...ids: number[]) => ({
  data: { list: ids.map((id) => ({ user_id: 1, detail_back: 'back', alarm_info: { id } })) },
})
/**
 * Null when there is no status element, which is how a test tells that nothing was shown.
 */
const toast = () => document.querySelector('[role=status]')?.textContent ?? null

let user: UserModel
const idsOf = () => [...user.ownedAlarms.keys()]
/** The test before may still be asking, too. */
const asked = () => vi.waitFor(async () => expect(await world.requests(me)).not.toHaveLength(0))
/**
 * Resolves at the next change after this call, so it has to be called while the answer is still on
 * its way.
 */
const notified = () => new Promise<void>((resolve) => user.addListener(resolve))

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  await world.fault(owned, alarms())
  user = new UserModel()
})
afterEach(() => {
  user.dispose()
  document.querySelector('body > [role=status]')?.remove()
})

test('a profile is written as it is read', () => {
  const info = new UserInfo({ balanceInfo: [new BalanceInfo({ type: 'energy', balance: 12 })] })
  expect(JSON.stringify(info)).toContain('"balance_info":[{"type":"energy","balance":12}]')
  // Null or empty entries in the list are tolerated, but an object where the list belongs throws.
  expect(UserInfo.fromJson({ id: 5, balance_info: [null, {}] })).toMatchObject({ id: 5, avatar: null })
  expect(() => UserInfo.fromJson({ balance_info: {} })).toThrow()
})

test('balances change with every good answer and with no other', async () => {
  const heard = vi.fn()
  EasyEvents.register('user_info', { valueListener: heard })
  const balances = async (fault: object) => {
    await world.clearFaults()
    await world.fault(me, fault)
    await user.refreshUserInfo()
    return [user.energy, user.coin, heard.mock.calls.length]
  }
  const some = { type: 'energy', balance: 12.7 }
  // Energy loses its fraction, 12.7 becoming 12, while coins keep theirs.
  expect(await balances({ data: { balance_info: [some, null, { type: 'coin', balance: 3.5 }] } })).toEqual([
    12, 3.5, 1,
  ])
  // A profile without balances is still a good answer: the event count rises to 2 and the old
  // amounts stay.
  expect(await balances({ data: { id: 5 } })).toEqual([12, 3.5, 2])
  expect(await balances({ body: '<html>' })).toEqual([12, 3.5, 2])
  expect(await balances({ data: { id: '5' } })).toEqual([12, 3.5, 2])
  expect(user.userInfo?.id).toBe(5)
  // Coins are listed without an amount and become 0; energy isn't listed and stays 12.
  expect(await balances({ data: { balance_info: [{ type: 'coin' }] } })).toEqual([12, 0, 3])
  EasyEvents.unregister('user_info')
})

test('a bought alarm stays with its fan', async () => {
  await user.refreshUserInfo()
  const bought = new AlarmClock({ id: 7, unlockTypeText: 'coin' })
  void user.tryRefreshOwnedAlarms({ addClock: bought })
  // Checked before any await: the purchase shows at once, and the caller's own `bought` object
  // stays unmarked.
  expect([user.alarmAsset('7')?.isOwned, bought.isOwned]).toEqual([true, false])
  await notified()
  expect(idsOf()).toEqual(['7'])

  await world.clearFaults()
  await world.fault(owned, alarms(3, 4))
  void user.tryRefreshOwnedAlarms()
  await notified()
  // Without `addClock` the answer replaces the list, so 7 is gone.
  expect(idsOf()).toEqual(['3', '4'])
  expect(user.alarmAsset('3')).toMatchObject({ isOwned: true, detailBack: 'back' })

  await world.fault(owned, { status: 500 })
  user.start()
  await world.clearFaults()
  await world.fault(owned, alarms())
  await logIn(LoginType.device)
  await vi.waitFor(() => expect(idsOf()).toEqual([]))
})

test('of the account before nothing stays beside the new one, nor after a logout', async () => {
  await world.fault(owned, alarms(7))
  user.start()
  await vi.waitFor(() => expect([user.energy, idsOf()]).toEqual([1280, ['7']]))
  // Both requests fail from here on, so the values below show what the switch itself leaves, not
  // what the new account's answers bring.
  for (const path of [me, owned]) await world.fault(path, { status: 500 })
  const shown = () => [user.userName, user.energy, user.coin, idsOf()]
  await logIn(LoginType.weChat)
  expect(shown()).toEqual([Login.userInfo?.nickname, 0, 0, []])

  await world.clearFaults()
  user.loadMissing()
  await vi.waitFor(() => expect(user.energy).toBe(1280))
  Login.logout()
  expect(shown()).toEqual([null, 0, 0, []])
})

test('an answer for the fan before is not shown to the next', async () => {
  const letGo = await world.hold(me, { times: 1 })
  const late = user.refreshUserInfo()
  // The login has to fall between request and answer; without this wait it could come before the
  // request went out.
  await asked()
  await logIn(LoginType.device)
  await letGo()
  await late
  expect(user.userInfo?.id).toBe(Login.userInfo?.uid)
})

test('an answer that comes after a newer one changes nothing', async () => {
  // The held answer says 20 and the newer one 0, so a late overwrite would show as 20.
  const letGo = await world.hold(me, { ...energy(20), times: 1 })
  const late = user.refreshUserInfo()
  await asked()
  await world.fault(me, energy(0))
  await user.refreshUserInfo()
  await letGo()
  await late
  expect(user.energy).toBe(0)
})

test('a balance that was lost on its way is asked for until it comes', async () => {
  user.start()
  await vi.waitFor(() => expect(user.energy).toBe(1280))
  // Just these two are faked, so the pauses between attempts can be skipped while `Date` runs on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // `count` is the total since the last `world.reset()`, not the number of new requests.
  const asksAfter = async (seconds: number, count: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    await vi.waitFor(async () => expect(await world.requests(me)).toHaveLength(count))
  }
  await world.reset()
  await world.fault(me, energy(20))
  // Requests 1 and 2 fail, at 0 and 3 seconds; request 3, at 6 seconds, gets the 20.
  await world.fault(me, { status: 500, times: 2 })
  user.tryRefreshMyBalance()
  await asksAfter(0, 1)
  await asksAfter(3, 2)
  await asksAfter(3, 3)
  await vi.waitFor(() => expect(user.energy).toBe(20))
  await asksAfter(20, 3)

  // Where none comes, the old one counts no longer.
  await world.fault(me, { status: 500 })
  user.tryRefreshMyBalance()
  await asksAfter(0, 4)
  for (const [pause, count] of [
    [3, 5],
    [3, 6],
    [6, 7],
  ])
    await asksAfter(pause, count)
  // Requests 4 to 7 went out at 0, 3, 6 and 12 seconds; after the last failure the balance is null
  // rather than the old 20.
  expect(user.balance('energy')).toBeNull()
  vi.useRealTimers()

  await world.fault(me, energy(10))
  await world.fault(me, { status: 500, times: 1 })
  await user.refreshUserInfo()
  // The return of the network has to start the next request, which gets the 10.
  host.network.set('none')
  host.network.set('wifi')
  await vi.waitFor(() => expect(user.energy).toBe(10))
})

test('no older answer takes away an alarm that was bought', async () => {
  // Starts a refresh whose answer is held and returns a function that delivers it. It waits until
  // the request is counted, so that the single hold is taken before the test sends another.
  const late = async (...ids: number[]) => {
    const letGo = await world.hold(owned, { ...alarms(...ids), times: 1 })
    const before = (await world.requests(owned)).length
    const loaded = user.tryRefreshOwnedAlarms()
    await vi.waitFor(async () => expect(await world.requests(owned)).toHaveLength(before + 1))
    return () => Promise.all([letGo(), loaded])
  }
  const answerOld = await late(3)
  await world.fault(owned, alarms(3, 7))
  await user.tryRefreshOwnedAlarms()
  await answerOld()
  expect(idsOf()).toEqual(['3', '7'])

  const answerBeforePurchase = await late(3, 7)
  await world.fault(owned, { status: 500 })
  // This refresh fails, so 8 is known from the purchase alone when the older list of 3 and 7
  // arrives.
  await user.tryRefreshOwnedAlarms({ addClock: new AlarmClock({ id: 8 }) })
  await answerBeforePurchase()
  expect(idsOf()).toEqual(['3', '7', '8'])
})

test('logins that fail stop by themselves', async () => {
  await world.fault(me, { status: 401 })
  await world.fault(owned, { status: 401 })
  for (const way of ['device', 'oauth']) await world.fault(`/login/api/auth/v2/login/${way}`, { status: 500 })
  user.start()
  await vi.waitFor(async () => expect((await world.requests(me)).length).toBeGreaterThan(1))
  // Real time, in which a loop of refused requests and logins would exceed the limits below.
  await new Promise((resolve) => setTimeout(resolve, 500))
  // Profile and alarms may start one each, when the second is refused after the first login has ended.
  expect((await world.requests('/login/api/auth/v2/login/device')).length).toBeLessThanOrEqual(2)
  expect((await world.requests(me)).length).toBeLessThanOrEqual(3)
})

test('of two changes at once one is sent', async () => {
  // Both calls start before either is answered; the second returns false without a message or a
  // request.
  const [first, second] = await Promise.all([user.changeName('小满'), user.changeName('谷雨')])
  expect([first, second, toast()]).toEqual([true, false, null])
  expect(await world.requests(changeName)).toHaveLength(1)
  expect(user.userName).toBe('小满')
})

// The two codes have texts of their own, the other failures share a general one, and the server's
// `msg` isn't shown.
test.for([
  [changeName, { code: 122000, msg: 'x' }, '您提交的昵称有不合法的字符'],
  [changeName, { body: '{"code":0,"msg":"a message"}' }, '服务器开小差了，请稍后重试'],
  [changeAvatar, { code: 124000, msg: 'x' }, '一天只能修改一次头像，请明天再来吧'],
  [changeAvatar, { status: 500 }, '服务器开小差了，请稍后重试'],
] as const)('%s refused with %j says why', async ([path, fault, reason]) => {
  await world.fault(path, fault)
  expect(await (path === changeName ? user.changeName('x') : user.requestChangeAvatar('x'))).toBe(false)
  expect(toast()).toBe(reason)
})

test('a refused avatar is told once, until the next one is sent', async () => {
  await world.fault(me, { data: { avatar_review: 21 } })
  await user.refreshUserInfo()
  expect(user.isShowVerifyPrompt).toBe(true)
  user.setShowVerifyState()
  expect(user.isShowVerifyPrompt).toBe(false)

  const restarted = new UserModel()
  restarted.start()
  // The prompt depends on the review state, so false proves something only once the profile is
  // there.
  await vi.waitFor(() => expect(restarted.userInfo).not.toBeNull())
  expect(restarted.isShowVerifyPrompt).toBe(false)
  restarted.dispose()

  expect(await user.requestChangeAvatar('fans/1/a.jpg')).toBe(true)
  // The profile still answers 21; sending a new picture is what brings the prompt back.
  expect(user.isShowVerifyPrompt).toBe(true)
})

test('without a profile the name is that of the login', () => {
  expect(user.userName).toBe(Login.userInfo?.nickname)
  Login.logout()
  expect([user.userName, user.userId, user.isLogined]).toEqual([null, null, false])
})

test.each(['/mine_page/main', '/shop_page/main', '/star_rank/vote'] as const)(
  '%s asks for a balance that was lost',
  async (path) => {
    await openPage('/wallpaper/main')
    const shown = serviceLocator.get(UserModel)
    await world.fault(me, energy(20))
    await world.fault(me, { status: 500, times: 1 })
    // Uses up the one failure, so the 20 needs a further request, which opening the page has to
    // cause.
    await shown.refreshUserInfo()
    await openPage(path, { data: new StarRankInfo({ id: 1 }) })
    await vi.waitFor(() => expect(shown.energy).toBe(20))
  },
)
