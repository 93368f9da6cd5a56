import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ChatListModel } from '#business/model/chat/ChatListModel.ts'
import { TopicMessageModel } from '#business/model/community/TopicMessageModel.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { HomeTablePageState } from '#business/model/home_page/HomeTablePageState.ts'
import { LotteryFreeModel } from '#business/model/lottery/LotteryFreeModel.ts'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { Finger } from '#sandbox/Finger.ts'
import { allReported, host, logIn, openPage, world } from '#sandbox/testing.ts'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
// Loaded here, it takes nothing of the first test's time.
import '../main/MainPage.tsx'

const homeList = '/api/v2/a/home_list'

/** The usage rows: table, action, and what they say under these keys. */
const rows = (...keys: string[]) =>
  allReported()
    .map(({ tableName, data }) => [tableName, Number(data.action), ...keys.map((key) => data[key])])
    // Guides, and a star's message (26), come when they come.
    .filter(([table, action]) => /^lumaroo_(mainpage|alarm)/.test(String(table)) && action !== 26)

function forget(): void {
  host.traffic.length = 0
}

const button = (name: string | RegExp) => page.getByRole('button', { name })
const banner = page.getByAltText('今晚让朔野打给你')

async function openHome(): Promise<void> {
  await openPage('/home')
  await expect.element(banner).toBeInTheDocument()
  // The tab's first row waits for news of the fan.
  await serviceLocator.get(UserModel).refreshUserInfo()
  await vi.waitFor(() => expect(rows().map(([, action]) => action)).toContain(19))
  forget()
}

test('nobody reads the names of the stars before it is known where they stand', async () => {
  const letGo = await world.hold(homeList)
  await openPage('/home')
  const name = page.getByText('墨棠', { exact: true })
  expect(name.elements()).toEqual([])
  await letGo()
  await expect.element(name).toBeInTheDocument()
  expect(banner.elements()).toHaveLength(1)
})

test('a refusal without a reason fails, and what was shown stays', async () => {
  await openHome()
  const state = serviceLocator.get(HomeTablePageState)
  expect(await state.refreshData()).toBe(true)
  for (const answer of [{ code: 5, msg: '' }, { body: '{"code":0,"msg":""}' }]) {
    await world.fault(homeList, answer)
    expect(await state.refreshData()).toBe(false)
    await expect.element(banner).toBeInTheDocument()
  }
})

test('a tab that a closed login left empty says so, and fills after a login', async () => {
  const home = serviceLocator.get(HomePageModel)
  home.data = null
  LoginHelper.openLoginDialog = ({ onClose }) => onClose(false)
  await world.fault(homeList, { status: 401, body: '{"code":100402}' })
  await openPage('/home')
  await expect.element(page.getByText('登录后就能看到啦')).toBeVisible()
  await world.clearFaults()
  await logIn()
  await expect.element(banner).toBeInTheDocument()
})

test('a tab that failed offers to try again, with no grey blocks that promise more', async () => {
  const home = serviceLocator.get(HomePageModel)
  home.data = null
  await world.fault(homeList, { status: 500, times: 1 })
  await openPage('/home')
  await expect.element(button('重试')).toBeVisible()
  expect(page.getByText('明星合辑').elements()).toEqual([])
  await button('重试').click()
  await expect.element(banner).toBeInTheDocument()
})

test('a tab that began without a network fills as soon as there is one', async () => {
  const home = serviceLocator.get(HomePageModel)
  home.data = null
  host.network.set('none')
  await openPage('/home')
  await expect.element(button('重试')).toBeVisible()
  host.network.set('wifi')
  await expect.element(banner).toBeInTheDocument()
})

test('another fan has other free boxes', async () => {
  await openHome()
  const flag = page.getByText('免费', { exact: true })
  await expect.element(flag).toBeInTheDocument()
  await world.fault('/api/v1/a/lottery/free', { data: { free_remain: 0 } })
  await logIn(LoginType.weChat)
  await expect.element(flag).not.toBeInTheDocument()
})

test('a log-out leaves nothing of the account behind, however silent the login server', async () => {
  await openHome()
  const known = () => [
    serviceLocator.get(UserModel).energy,
    serviceLocator.get(ChatListModel).msgCount,
    serviceLocator.get(TopicMessageModel).isUnread,
    serviceLocator.get(LotteryFreeModel).freeRemain,
    serviceLocator.get(TaskDataModel).cards,
  ]
  await vi.waitFor(() => expect(known().map(Boolean)).toEqual(Array(5).fill(true)))
  await world.hold('/login/api/auth/v2/login/device')
  LoginHelper.logout()
  expect(known()).toEqual([0, 0, false, 0, null])
})

test('after a log-out without a network the tab fills as soon as there is one', async () => {
  await openHome()
  host.network.set('none')
  LoginHelper.logout()
  const user = serviceLocator.get(UserModel)
  expect(user.balanceText('energy')).toBe('–')
  host.network.set('wifi')
  await vi.waitFor(() => expect(user.balanceText('energy')).not.toBe('–'))
})

test('whoever comes back to the tab finds it loaded anew', async () => {
  await openHome()
  await button('明星定制').click()
  const before = (await world.requests(homeList)).length
  forget()
  await button(/^星港$/).click()
  await vi.waitFor(async () => expect(await world.requests(homeList)).toHaveLength(before + 1))
  await vi.waitFor(() => expect(rows()).toContainEqual(['lumaroo_mainpage', 19]))
})

test('whoever comes back to the app after hours finds the tab and their balances loaded anew', async () => {
  await openHome()
  await answered()
  const asked = async () => [
    (await world.requests(homeList)).length,
    (await world.requests('/api/v1/a/me')).length,
  ]
  const [list, balances] = await asked()
  host.visibility.set('background')
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000)
  onTestFinished(() => clock.mockRestore())
  host.visibility.set('foreground')
  await vi.waitFor(async () => expect(await asked()).toEqual([list + 1, balances + 1]))
})

test('an alarm is played, ended and set, each told before it happens', async () => {
  await openHome()
  const player = serviceLocator.get(AudioPlayer)
  const free = button(/灯塔还亮着/)
  await free.click()
  await vi.waitFor(() => expect(player.isPlaying).toBe(true))
  expect(rows('source')).toEqual([
    ['lumaroo_mainpage', 9, undefined],
    ['lumaroo_alarm_click', 2, 1],
  ])
  forget()
  await expect.element(free.getByAltText('停止试听')).toBeInTheDocument()

  await free.click()
  await vi.waitFor(() => expect(player.isPlaying).toBe(false))
  expect(rows()).toEqual([['lumaroo_mainpage', 9]])
  forget()

  await button('设置').first().click()
  expect(rows('source')).toEqual([
    ['lumaroo_mainpage', 10, undefined],
    ['lumaroo_alarm_setting', 1, 1],
    ['lumaroo_alarm_click', 1, 1],
  ])
  await expect.element(page.getByRole('heading', { name: '设置闹钟' })).toBeVisible()
})

test.for([
  ['at another tab', () => button('发现').click()],
  ['under another page', () => rootNavigator.push(() => null)],
] as const)('a voice ends with the look at the tab: %s', async ([, go]) => {
  await openHome()
  const player = serviceLocator.get(AudioPlayer)
  await button(/灯塔还亮着/).click()
  await vi.waitFor(() => expect(player.isPlaying).toBe(true))
  // In the end it would fall silent by itself.
  const pause = vi.spyOn(player, 'pause')
  onTestFinished(() => pause.mockRestore())
  await go()
  await vi.waitFor(() => expect(pause).toHaveBeenCalled())
})

test('the featured strip tells the way to its end, not the way back', async () => {
  await openHome()
  const card = page.getByText('把晚风调成失真')
  card.element().scrollIntoView({ block: 'center' })
  const { y } = card.element().getBoundingClientRect()
  const finger = new Finger()
  forget()
  await finger.down(300, y)
  await finger.move(-200, 0)
  await finger.move(150, 0)
  await finger.up()
  await vi.waitFor(() => expect(rows()).toEqual([['lumaroo_mainpage', 24]]))
})

test('a free draw uses up the free flag before the server says so', async () => {
  await openHome()
  const flag = page.getByText('免费', { exact: true })
  await expect.element(flag).toBeInTheDocument()
  const { freeRemain } = serviceLocator.get(LotteryFreeModel)
  EasyEvents.notify({ name: 'lotteryOnce', payload: false })
  for (let draw = 0; draw < freeRemain; draw++) {
    await expect.element(flag).toBeInTheDocument()
    EasyEvents.notify({ name: 'lotteryOnce', payload: true })
  }
  await vi.waitFor(() => expect(flag.elements()).toEqual([]))
})

test('a second main page is loaded and guided like the first', async () => {
  await openHome()
  rootNavigator.popToFirst()
  await openHome()
  await button('明星定制').click()
  forget()
  await button(/^星港$/).click()
  await vi.waitFor(() => expect(rows().filter(([, action]) => action === 19)).toHaveLength(1))
})
