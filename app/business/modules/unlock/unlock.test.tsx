/*
 * Runs the unlock flow in a browser against the sandbox's server, for alarms and caller shows, and
 * checks the dialogs, the result, the ownership and the requests sent. Most tests start the unlock
 * without awaiting it, act on its dialogs, and then await the outcome. Faults are set on single
 * paths to make the server refuse, lose an answer or demand a login. Each test begins with a reset
 * world, a logged-in user and fresh balances.
 */
import '#common/ui/tokens.css'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import type { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import { isOwned } from '#business/model/alarm_clock/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { type LoginDialogOptions, LoginHelper } from '#common/login/LoginHelper.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { unlockableAlarm } from '../alarm_clock/unlockableAlarm.ts'
import { unlockableCallShow } from '../callershow/unlockableCallShow.tsx'
import { unlock } from './unlock.tsx'

const user = () => serviceLocator.get(UserModel)
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const text = (content: string) => expect.element(page.getByText(content)).toBeVisible()

async function alarm(title: string) {
  // The alarm titled '新的一年' is looked up on the second page, the others on the first. A title that
  // is not found fails the test where it is first used.
  const { data } = await AlarmClockApi.getStarDetail('1', { page: title === '新的一年' ? 2 : 1 })
  return data!.alarms!.find(({ mainTitle }) => mainTitle?.startsWith(title))!
}

async function callShow(type: UnlockType) {
  // Two pages are joined, so that a show of each wanted type can be found.
  const shows = [...(await CallShowApi.list(1)).data!, ...(await CallShowApi.list(2)).data!]
  return shows.find(({ businessInfo }) => businessInfo?.unlockType === type)!
}

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  await openPage('/alarm_clock/main')
  await user().refreshUserInfo()
  // Comes last, to drop the traffic that the setup itself caused.
  host.traffic.length = 0
})

test('an alarm is paid for once, whatever back is pressed, and is owned before the fan says what next', async () => {
  const wanted = await alarm('今天的海')
  const item = unlockableAlarm(wanted)
  let send = () => {}
  // Holds the request back until send is called, so that back can be pressed while the payment is
  // surely still under way.
  const sent = new Promise<void>((resolve) => {
    send = resolve
  })
  const outcome = unlock({ ...item, request: () => sent.then(item.request) })
  await text('消耗20澄悦能量解锁？')
  await tap('立即解锁')
  await text('解锁中...')
  rootNavigator.back()
  send()
  await text('恭喜你，解锁成功！')
  // Checked while the success dialog is still open, which proves that ownership does not wait for
  // its answer.
  expect(isOwned(wanted, user())).toBe(true)
  await tap('试听')
  expect(await outcome).toBe(true)
  // The price of 20 has been taken once from 1280.
  await expect.poll(() => user().energy).toBe(1260)
  // Pairs of action and step: the question was shown and agreed to, then the success dialog was
  // shown and its button tapped.
  expect(reported('lumaroo_alarm_unlock').map(({ action, pop_type }) => [action, pop_type])).toEqual([
    [1, 2],
    [2, 2],
    [1, 3],
    [2, 3],
  ])
})

test('nobody is told that they have too little before the server has said so', async () => {
  // Only the local number is 0; the server still has enough. That the question appears shows that
  // the balance was asked for first.
  user().energy = 0
  const outcome = unlock(unlockableAlarm(await alarm('今天的海')))
  await text('消耗20澄悦能量解锁？')
  rootNavigator.back()
  expect(await outcome).toBe('locked')

  user().energy = 0
  // Now the balance cannot be learnt: the server's own message is told, rather than that there is
  // too little.
  await world.fault('/api/v1/a/me', { code: 5, msg: '稍后再来' })
  expect(await unlock(unlockableAlarm(await alarm('今天的海')))).toBe('locked')
  await told('稍后再来')
})

test('who had to log in again for the balance goes on to the price', async () => {
  const wanted = await alarm('今天的海')
  user().energy = 0
  // Fails once, so the balance can be asked for again after the login.
  await world.fault('/api/v1/a/me', { status: 401, body: '{"code":100402}', times: 1 })
  LoginHelper.openLoginDialog = ({ onClose }) => void logIn().then(() => onClose(true))
  const outcome = unlock(unlockableAlarm(wanted))
  await text('消耗20澄悦能量解锁？')
  rootNavigator.back()
  expect(await outcome).toBe('locked')
})

test('who has too little is led to where energy is earned', async () => {
  const outcome = unlock(unlockableAlarm(await alarm('新的一年')))
  await text('澄悦能量不足')
  await tap('立即前往')
  expect(await outcome).toBe('locked')
  expect(rootNavigator.find('/task_page/main')).not.toBeNull()
  // The price was never sent to the server.
  expect(await world.requests('/api/v1/a/alarm/unlock')).toEqual([])
})

test('an answer that was lost on its way costs the fan nothing more', async () => {
  const path = '/api/v1/a/video/unlock'
  const video = await callShow('energy')
  // The first request simply fails, and the show stays locked.
  await world.fault(path, { status: 500, times: 1 })
  const refused = unlock(unlockableCallShow(video))
  await tap('立即解锁')
  await told('解锁失败')
  expect(await refused).toBe('locked')

  await answered()
  // Here the server carries out the unlock and yet answers 500. The flow must still end in the
  // success dialog, without taking the failed answer at its word.
  await world.fault(path, { status: 500, acts: true })
  const outcome = unlock(unlockableCallShow(video))
  await tap('立即解锁')
  await text('恭喜你！解锁成功！')
  await tap('设置明星来电')
  expect(await outcome).toBe(true)
  expect(video.businessInfo?.status).toBe(Status.Owned)
})

test('a login that ends with another account pays nothing and says nothing', async () => {
  const video = await callShow('energy')
  const toast = vi.spyOn(KToast, 'show')
  const opened: LoginDialogOptions[] = []
  // Keeps the login's options instead of logging in, so the test decides when the login ends and
  // with which account.
  LoginHelper.openLoginDialog = (options) => void opened.push(options)
  await world.fault('/api/v1/a/video/unlock', { status: 401, body: '{"code":100402}', times: 1 })
  const outcome = unlock(unlockableCallShow(video))
  await tap('立即解锁')
  await vi.waitFor(() => expect(opened).toHaveLength(1))
  // Another account logs in and unlocks the show by itself before the first login is closed.
  await logIn(LoginType.weChat)
  await CallShowApi.unlock(video.videoId!)
  opened[0]?.onClose(true)
  expect(await outcome).toBe('locked')
  // The flow did not pay, but its recheck finds that the new account owns the show.
  await expect.poll(() => video.businessInfo?.status).toBe(Status.Owned)
  // The single call with null carries no message.
  expect(toast.mock.calls.map(([message]) => message)).toEqual([null])
  // One is the request that met the 401, the other the test's own; the flow sent no second one.
  expect(await world.requests('/api/v1/a/video/unlock')).toHaveLength(2)
})

test('who logs in to unlock what that account has already pays nothing, nor for what lies beside it', async () => {
  const shows = [await callShow('energy'), await callShow('coin')]
  const list = shows.map(({ videoId }) => ({ video_id: videoId }))
  // A device login is a guest's, so the unlock stops at the login and answers 'locked' at once.
  await logIn(LoginType.device)
  LoginHelper.openLoginDialog = ({ onClose }) => void logIn().then(() => onClose(true))
  // The same page for every number.
  await world.fault('/api/v1/a/call_show/unlock_list', { data: { list } })
  expect(await unlock(unlockableCallShow(shows[0], shows))).toBe('locked')
  const owned = [Status.Owned, Status.Owned]
  // Both shows become owned, though only the first was tapped, because the recheck was given the
  // whole list.
  await expect.poll(() => shows.map(({ businessInfo }) => businessInfo?.status)).toEqual(owned)
  await expect.poll(() => world.requests('/api/v1/a/call_show/unlock_list')).toHaveLength(2)
})

test('an ad unlocks a caller show, which is owned whatever its last dialog hears', async () => {
  const video = await callShow('ad')
  const outcome = unlock(unlockableCallShow(video))
  await text('看广告即可解锁，是否解锁？')
  await tap('立即解锁')
  await text('恭喜你！解锁成功！')
  // The cross gives false, which is still a success: it differs from 'locked'.
  await tap('关闭')
  expect(await outcome).toBe(false)
  expect(video.businessInfo?.status).toBe(Status.Owned)
})

test('a guest is asked to log in, and one without a price is asked for nothing', async () => {
  const wanted = await alarm('今天的海')
  const opened: LoginDialogOptions[] = []
  LoginHelper.openLoginDialog = (options) => void opened.push(options)
  // With an account but no price the flow ends without opening a login.
  wanted.payMoney = null
  expect(await unlock(unlockableAlarm(wanted))).toBe('locked')
  await logIn(LoginType.device)
  expect(await unlock(unlockableAlarm(wanted))).toBe('locked')
  // Exactly one login was opened, by the guest, though the price was still missing: the account is
  // checked before the price.
  expect(opened).toMatchObject([{ title: '登录后即可解锁', source: 1 }])
  // A login that was given up must cause no request for the alarm.
  opened[0]?.onClose(false)
  expect(await world.requests('/api/v1/a/alarm/unlock')).toEqual([])
})
