import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { LotteryRequest } from '#business/api/lottery/LotteryRequest.ts'
import { LotteryDrawBean } from '#business/bean/lottery/LotteryDrawBean.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { host, logIn, openPage, takeReported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { LotteryRewardDialog } from './dialogs/LotteryRewardDialog.tsx'

const drawPath = '/api/v1/a/lottery/draw'
const infoPath = '/api/v1/a/lottery/info'
/** The free box of today is gone. */
const usedUp = { free_remain: 0, price: 20, shuffling_list: [] }
const text = (content: string | RegExp) => page.getByText(content, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })
const box = button('盲盒5')
/** One that is still being opened takes no tap. */
const tapBox = async () => {
  await vi.waitFor(() => expect(box.element().className).not.toContain('opening'))
  await box.click()
}
const accept = button('收下')
const freeBadge = page.getByText('免费1次', { exact: true })
const draws = async () => (await world.requests(drawPath)).map(({ body }) => body)

const rows = () => takeReported(/^welfare/)

/** The free box of today was announced already. */
const beTold = () =>
  Promise.all([
    Prefs.setInt('tip_free_chance', 1),
    Prefs.setInt('prefs_key_timestamp', Math.floor(Date.now() / 1000)),
  ])

async function unlock() {
  await button('开始').click()
  // Only an open machine sends hands to its boxes.
  await vi.waitFor(() => {
    const [hand] = document.querySelectorAll('[aria-label^="盲盒"] svg')
    expect(hand).toBeDefined()
  })
}

async function openMachine() {
  await beTold()
  const opened = await openPage('/lottery/main')
  await expect.element(text('一大罐澄悦能量')).toBeInTheDocument()
  // The rows tell whether there is a free box.
  await answered()
  rows()
  await unlock()
  expect(rows()).toEqual(['welfare_page 2 0 0 0 2'])
  return opened
}

beforeEach(async () => {
  await world.reset({ all: true })
  host.network.set('wifi')
  host.traffic.length = 0
})
afterEach(() => host.network.set('wifi'))

test('a fan hears of the free box, and locked boxes stay closed', async () => {
  for (const key of ['tip_free_chance', 'prefs_key_timestamp', 'prefs_key_free_chance_first_pop']) {
    await Prefs.remove(key)
  }
  const opened = await openPage('/lottery/main')
  await expect.element(text('送你一次免费抽取的机会')).toBeVisible()
  await accept.click()
  await expect.element(accept).not.toBeInTheDocument()
  await tapBox()
  expect(rows()).toEqual(['welfare_page 1 0 0 0 2', 'welfare_free 1 1 2', 'welfare_free 2 1 2'])
  await button('返回').click()
  expect(opened.isOpen).toBe(false)
  expect(rows()).toEqual(['welfare_page 8 0 0 0 2'])
})

test('the first box of a day costs nothing, the next one energy', async () => {
  await openMachine()
  await expect.element(page.getByRole('status')).toHaveTextContent('请选一个盲盒')
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0'])
  await expect.element(text('花费: 20')).toBeVisible()
  expect(rows()).toEqual([
    'welfare_process 1 0 0 0 0',
    expect.stringMatching(/^welfare_process 2 3 \d+ \S*团 港湾\S+版$/),
  ])

  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0', 'method=1'])
  await expect.element(page.getByRole('button', { name: /1260/ })).toBeVisible()

  EasyEvents.notify({ name: 'forceRefreshLotteryRequest' })
  await vi.waitFor(async () => expect(await world.requests(infoPath)).toHaveLength(3))
})

test('what a toy says is read to its end', async () => {
  const desc = '麦屿说，今天的风往哪边吹它都知道'
  await openPage('/lottery/main')
  LotteryRewardDialog.show(new LotteryDrawBean({ desc }))
  await expect.element(text(desc)).toBeVisible()
  const { scrollWidth, clientWidth } = text(desc).element()
  expect(scrollWidth).toBe(clientWidth)
})

test('on a later day the gift has its everyday look, and comes once', async () => {
  await Prefs.setInt('tip_free_chance', 1)
  await Prefs.setInt('prefs_key_timestamp', Math.floor(Date.now() / 1000) - 25 * 3600)
  await Prefs.setBool('prefs_key_free_chance_first_pop', false)
  const opened = await openPage('/lottery/main')
  await expect.element(text('送你一次免费抽盲盒机会')).toBeVisible()
  rootNavigator.back()
  expect(rows()).toEqual(['welfare_page 1 0 0 0 2', 'welfare_free 1 2 2', 'welfare_free 4 2 2'])
  await expect.element(accept).not.toBeInTheDocument()
  rootNavigator.back()
  expect(opened.isOpen).toBe(false)
  expect(rows()).toEqual(['welfare_page 9 0 0 0 2'])

  await openPage('/lottery/main')
  await expect.element(freeBadge).toBeVisible()
  await expect.element(accept).not.toBeInTheDocument()
})

test('hasty taps open one box', async () => {
  await openMachine()
  const status = '/api/v1/a/lottery/status_draw'
  const letGo = await world.hold(status)
  for (const name of ['盲盒5', '盲盒5', '盲盒6']) (button(name).element() as HTMLElement).click()
  await vi.waitFor(async () => expect(await world.requests(status)).not.toEqual([]))
  await letGo()
  await accept.click()
  await expect.element(accept).not.toBeInTheDocument()
  expect(await world.requests(status)).toHaveLength(1)
  expect(await draws()).toEqual(['method=0'])
})

test('after a lost answer the fan sees what the server took, and the next box is asked for as it should', async () => {
  await openMachine()
  await world.fault(drawPath, { status: 502, acts: true, times: 1 })
  const tapAgain = () => (box.element() as HTMLElement).click()
  // The second half of a double tap comes when the sign has changed.
  vi.mocked(KToast.show).mockImplementationOnce(() => void setTimeout(tapAgain, 100))
  await tapBox()
  await told('盲盒已打开，萌徒已放入“已拥有”')
  await expect.element(text('花费: 20')).toBeVisible()
  await vi.waitFor(() => expect(box.element().className).not.toContain('opening'))
  expect(await draws()).toEqual(['method=0'])
  const [tap, opened] = ['welfare_process 1 0 0 0 0', 'welfare_process 2 3 0 0 0']
  expect(rows()).toEqual([tap, opened, tap])
  await tapBox()
  await accept.click()
  expect(await draws()).toContain('method=1')
})

test.each([
  [100001, '今日购买次数已达上限，明天再来吧', 5],
  [801, '澄悦能量不足，获得更多澄悦能量再来吧', 1],
])('a refusal with %i says why', async (code, message, result) => {
  await Prefs.remove('_key_guide_type')
  await openMachine()
  await world.fault(drawPath, { code })
  await tapBox()
  await told(message)
  expect(rows()).toEqual(['welfare_process 1 0 0 0 0', `welfare_process 2 ${result} 0 0 0`])
  if (code === 801) await expect.element(text('澄悦能量不足？快去领取更多吧')).toBeVisible()
})

test('a guest logs in, and the box opens by itself', async () => {
  await openMachine()
  await logIn(LoginType.device)
  await answered()
  const asked = vi.spyOn(LoginHelper, 'openLoginDialog')
  asked.mockImplementation(({ onClose }) => onClose(false))
  await tapBox()
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce())
  expect(asked.mock.calls[0][0]).toMatchObject({
    title: '登录后即可获取免费机会',
    source: 6,
    cancelable: true,
  })
  expect(await draws()).toEqual([])

  asked.mockImplementation(async ({ onClose }) => {
    await logIn()
    onClose(true)
  })
  await tapBox()
  await expect.element(accept).toBeVisible()
  expect(await draws()).toEqual(['method=0'])
  expect(rows().filter((row) => row.startsWith('welfare_free'))).toEqual([])
  asked.mockRestore()
})

test('a guest’s free box is not paid for by an account that has none', async () => {
  await openMachine()
  await logIn(LoginType.device)
  await answered()
  const asked = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementationOnce(async ({ onClose }) => {
    await world.fault(infoPath, { data: usedUp })
    await logIn()
    onClose(true)
  })
  await tapBox()
  await expect.element(text('花费: 20')).toBeVisible()
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=1'])
  expect(asked).toHaveBeenCalledOnce()
})

test('another fan finds boxes of their own', async () => {
  await openMachine()
  const letGo = await world.hold(drawPath, { times: 1 })
  await tapBox()
  await vi.waitFor(async () => expect(await draws()).toHaveLength(1))
  await logIn(LoginType.weChat)
  await expect.element(freeBadge).toBeVisible()
  await letGo()
  await accept.click()
  await expect.element(freeBadge).toBeVisible()
  await logIn()
  await expect.element(text('花费: 20')).toBeVisible()
  await logIn(LoginType.weChat)
  await expect.element(freeBadge).toBeVisible()
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0', 'method=0'])
})

test('whoever leaves while a box is opened hears what was in it', async () => {
  const opened = await openMachine()
  const letGo = await world.hold(drawPath, { data: { id: 1, name: '星星团' } })
  await tapBox()
  await vi.waitFor(async () => expect(await draws()).toHaveLength(1))
  opened.close()
  await letGo()
  await told('恭喜你抽到「星星团」，已放入“已拥有”')
})

test('without a network the page says so, and loads when asked again', async () => {
  await beTold()
  await logIn()
  host.network.set('none')
  await openPage('/lottery/main')
  await told('网络好像有点问题，请检查网络并重试哦~')
  await expect.element(text('花费: 0')).toBeVisible()
  const retry = button('重试')
  await expect.element(retry).toBeVisible()
  host.network.set('wifi')
  await retry.click()
  await expect.element(text('一大罐澄悦能量')).toBeInTheDocument()
  await expect.element(freeBadge).toBeVisible()

  await world.fault(infoPath, { code: 500 })
  EasyEvents.notify({ name: 'forceRefreshLotteryRequest' })
  await told('网络好像有点问题，请检查网络并重试哦~')
  await expect.element(freeBadge).toBeVisible()
})

test('nobody pays a price that came late before they have seen it', async () => {
  await beTold()
  await logIn()
  await world.fault(infoPath, { data: usedUp })
  host.network.set('none')
  await openPage('/lottery/main')
  await unlock()
  host.network.set('wifi')
  await tapBox()
  await expect.element(text('花费: 20')).toBeVisible()
  expect(await draws()).toEqual([])
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=1'])
})

async function openAfterFreeBox() {
  await beTold()
  await world.fault(infoPath, { data: usedUp })
  await openPage('/lottery/main')
  await expect.element(text('花费: 20')).toBeVisible()
}

test('who has the boxes open when a new day begins opens its free one first', async () => {
  await openAfterFreeBox()
  await unlock()
  await world.fault(infoPath, { status: 500 })
  await tapBox()
  await told('网络好像有点问题，请检查网络并重试哦~')
  expect(await draws()).toEqual([])

  // The world's own day is a new one.
  await world.clearFaults()
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0'])
  await expect.element(text('花费: 20')).toBeVisible()
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0', 'method=1'])
})

test('a new day’s free box is opened first also while the page loads anew', async () => {
  const { info } = LotteryRequest
  const ask = vi.spyOn(LotteryRequest, 'info')
  await openAfterFreeBox()
  await unlock()
  await world.clearFaults()
  ask.mockImplementationOnce(async () => {
    const answer = await info()
    EasyEvents.notify({ name: 'forceRefreshLotteryRequest' })
    return answer
  })
  await tapBox()
  await accept.click()
  expect(await draws()).toEqual(['method=0'])
})

test('no account pays for a box that the one before it has tapped', async () => {
  await openAfterFreeBox()
  await unlock()
  const status = '/api/v1/a/lottery/status_draw'
  const letGo = await world.hold(status)
  await tapBox()
  await vi.waitFor(async () => expect(await world.requests(status)).toHaveLength(1))
  await logIn(LoginType.weChat)
  await expect.element(text('花费: 20')).toBeVisible()
  await letGo()
  await vi.waitFor(() => expect(box.element().className).not.toContain('opening'))
  expect(await draws()).toEqual([])
})

test('who comes back after a night sees the free box of the new day', async () => {
  await openAfterFreeBox()
  await world.clearFaults()
  vi.useFakeTimers({ toFake: ['Date'] })
  host.visibility.set('background')
  vi.setSystemTime(Date.now() + 9 * 3_600_000)
  host.visibility.set('foreground')
  vi.useRealTimers()
  await expect.element(freeBadge).toBeVisible()
})

test('of two lotteries the one in use shows what an exchange brings, and what the other has left', async () => {
  await beTold()
  await openPage('/lottery/main')
  await expect.element(text('一大罐澄悦能量')).toBeInTheDocument()
  const upper = RouteManager.instance.jumpWithParams('/lottery/main')
  await vi.waitFor(async () => expect(await world.requests(infoPath)).toHaveLength(2))
  await world.fault(infoPath, { data: usedUp })
  upper?.close()
  await expect.element(text('花费: 20')).toBeVisible()
  await page.getByRole('article').filter({ hasText: '一大罐澄悦能量' }).getByRole('button').click()
  await expect.element(text('200澄悦能量')).toBeVisible()
  await accept.click()
  await expect.element(accept).not.toBeInTheDocument()
  // Each fan of a new world has 1280.
  await vi.waitFor(() => expect(serviceLocator.get(UserModel).energy).toBe(1480))
  const [exchange] = rows().filter((row) => row.startsWith('welfare_page 7'))
  expect(exchange).toBe('welfare_page 7 4 2 一大罐澄悦能量 2')
})
