/*
 * Checks the list of caller shows in a browser: how tiles look for each way to unlock, and how the
 * list follows a change of account or an unlocking made in the pager above it. Videos are faked.
 * The first test replaces the server's list with its own; the others use the shows of the sandbox
 * world, so they depend on the show named there and its price.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { CallShowApi } from '#business/api/callershow/CallShowApi.ts'
import { LoginType } from '#login'
import { rootNavigator, videos } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { FakeVideo } from '#sandbox/FakeVideo.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
// Loaded here, they take nothing of the first test's time.
import '../../video/VideoDetailPage.tsx'
import '../cover/CallShowPlayerCover.tsx'
import './CallShowListPage.tsx'

const path = '/api/v2/a/call_show/list'
const button = (name: string) => page.getByRole('button', { name })
const tile = (id: number) => button(`来电 ${id}`)

beforeEach(async () => {
  vi.spyOn(videos, 'open').mockImplementation((source) => new FakeVideo(source))
  await world.reset({ all: true })
  host.traffic.length = 0
})

test('tiles differ in height, the first one rings, and what is still to be paid for says so', async () => {
  // Id, way to unlock and whether that has been done, '1' meaning yes.
  const prices = [
    [7, 'coin', '0'],
    [8, 'energy', '0'],
    [9, 'energy', '1'],
    [10, 'ad', '0'],
    [11, 'free', '0'],
  ] as const
  const list = prices.map(([id, unlock_type, unlock_is]) => ({
    video_id: String(id),
    name: `来电 ${id}`,
    unlock_type,
    unlock_is,
  }))
  await world.fault(path, { data: { list } })
  await openPage('/call_show/main')
  await expect.element(tile(7)).toBeVisible()
  // Reads a tile as its height, whether it holds the ringing picture and whether it says 试看.
  const look = (id: number) => {
    const element = tile(id).element() as HTMLElement
    return [
      element.offsetHeight,
      element.innerHTML.includes('zestycall_ic'),
      element.textContent.includes('试看'),
    ]
  }
  // Heights alternate between 224 and 264. Just 7 and 8 say 试看: 9 is already unlocked, 10 asks for
  // an ad and 11 is free.
  expect(prices.map(([id]) => look(id))).toEqual([
    [224, true, true],
    [264, false, true],
    [224, false, false],
    [264, false, false],
    [224, false, false],
  ])
})

test('another fan owns other shows', async () => {
  await logIn(LoginType.weChat)
  const show = (await CallShowApi.list(1)).data!.find(({ name }) => name === '澜澜 · 灯塔来电')
  // Unlocks for the first account alone; the login below without an argument switches to another,
  // for which the show is still locked.
  await CallShowApi.unlock(show!.videoId!)
  await logIn()
  await openPage('/call_show/main')
  const wanted = button('澜澜 · 灯塔来电')
  await expect.element(wanted).toHaveTextContent('试看')
  await wanted.click()
  // The account changes while the pager covers the list, so the list has to have caught up by the
  // time it shows again.
  await logIn(LoginType.weChat)
  rootNavigator.back()
  await expect.element(wanted).not.toHaveTextContent('试看')
})

test('what was unlocked in the pager is no longer for trial in the list', async () => {
  await openPage('/call_show/main')
  const wanted = button('澜澜 · 灯塔来电')
  await expect.element(wanted).toHaveTextContent('试看')
  await wanted.click()
  // The list below has records of its own now.
  await logIn(LoginType.weChat)
  await answered()
  // The price is part of the button's name, which tells the locked show from an unlocked one.
  await button('20 设置明星来电').first().click()
  await button('立即解锁').click()
  await expect.element(page.getByText('恭喜你！解锁成功！')).toBeVisible()
  const name = '澜澜 · 灯塔来电'
  expect(reported('lumaroo_callshow').at(-1)).toMatchObject({ action: 2, callshow_title: name })
  await button('设置明星来电').last().click()
  await expect.element(page.getByText('设置成功')).toBeVisible()
  const actions = reported('lumaroo_callshow_settingprocess').map(({ action }) => action)
  // A 4 from the unlocking comes first, then the 1 and 2 of a setting that succeeds.
  expect(actions).toEqual([4, 1, 2])
  // One step back for the success message and one for the pager.
  rootNavigator.back()
  rootNavigator.back()
  await expect.element(wanted).not.toHaveTextContent('试看')
})
