import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TaskDataModel } from '#business/model/task/TaskDataModel.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { LoginDialog } from '#business/modules/login/LoginDialog.tsx'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { LoginType } from '#login'
import { rootNavigator, serviceLocator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { allReported, host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { EasyEvents } from '#system/utils/EasyEvents.ts'
import { TaskRouteHelper } from './TaskRouteHelper.ts'

const tasksPath = '/api/v1/a/task/list'
const claimPath = '/api/v1/u/task/reward'
const infoPath = '/api/v1/a/home/reward/info'
const collectPath = '/api/v1/a/home/reward/do'

const text = (content: string | RegExp) => page.getByText(content, { exact: true })
const bubbles = page.getByRole('button', { name: '领取澄悦能量' })
const taskButton = (title: string) => page.getByRole('article').filter({ hasText: title }).getByRole('button')
const bodies = async (path: string) => (await world.requests(path)).map(({ body }) => body)
const energy = () => serviceLocator.get(UserModel).energy

/** Table and action of the tasks' rows since the last call. */
function rows(): string[] {
  const sent = allReported().map(
    ({ tableName, data }) => `${tableName.replace('lumaroo_', '')} ${data.action}`,
  )
  host.traffic.length = 0
  return sent.filter((row) => row.startsWith('task'))
}

async function openTasks() {
  const opened = await openPage('/task_page/main')
  await expect.element(text('登录账号，领一份见面礼')).toBeVisible()
  await vi.waitFor(() => expect(bubbles.elements()).toHaveLength(5))
  await serviceLocator.get(UserModel).refreshUserInfo()
  return opened
}

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
})

test('a guest who collects a bubble logs in, and then sees the tasks of the account', async () => {
  LoginHelper.openLoginDialog = LoginDialog.show
  await logIn(LoginType.device)
  const { showPage } = await import('#sandbox/openPage.tsx')
  await showPage('/task_page/main', {})
  await bubbles.first().click()
  await expect.element(text('登录后即可领取')).toBeVisible()
  const before = (await world.requests(tasksPath)).length
  await page.getByRole('button', { name: /QQ/ }).click()
  await expect.element(taskButton('登录账号')).toHaveTextContent('立即领取 +100')
  await vi.waitFor(async () => expect((await world.requests(tasksPath)).length).toBeGreaterThan(before))
  expect(await bodies(collectPath)).toHaveLength(1)
})

test('bubbles give their energy once, and the last one says when there is more', async () => {
  await openTasks()
  const before = energy()
  // On a busy machine the gain may be gone when the click has answered.
  await Promise.all([expect.element(text('+8').first()).toBeVisible(), bubbles.nth(0).click()])
  await bubbles.nth(0).click()
  await told('生成中 ,一会记得来领取哦~')
  await vi.waitFor(() => expect(energy()).toBe(before + 8))
  for (const slot of [1, 2]) {
    await bubbles.nth(slot).click()
    await vi.waitFor(() => expect(energy()).toBe(before + 8 * (slot + 1)))
  }
  await expect.element(text(/^00小时01分..秒后生成澄悦能量$/)).toBeVisible()
  expect(await bodies(collectPath)).toEqual(['open_num=1', 'open_num=1', 'open_num=1'])
})

test('the countdown doesn’t follow a phone clock that is fast', async () => {
  const now = Date.now()
  const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 600_000)
  onTestFinished(() => clock.mockRestore())
  const time_stamp = Math.round(now / 1000)
  const data = { avai_num: 0, no_avai_num: 5, time_stamp, next_time_avai: time_stamp + 119 }
  await world.fault(infoPath, { data })
  await openPage('/task_page/main')
  await expect.element(text(/^00小时01分..秒后生成澄悦能量$/)).toBeVisible()
})

test('a reward flies to the balance; the same one can’t be had twice', async () => {
  await openTasks()
  const before = energy()
  rows()
  await taskButton('登录账号').click()
  await vi.waitFor(() => expect(energy()).toBe(before + 100))
  await isOn('/task_page/main')
  await expect.element(taskButton('登录账号')).toBeDisabled()
  expect(await bodies(claimPath)).toEqual(['task_id=1&is_double=0'])
  expect(rows()).toEqual(['tasklist 5', 'tasklist 7'])

  await world.fault(claimPath, { code: 802, msg: '领过了' })
  await taskButton('邀请好友').click()
  await told('您已经领过了')
  await vi.waitFor(() => expect(rows()).toEqual(['tasklist 5', 'tasklist 8']))
})

test.for([
  ['a bubble', collectPath, 'open_num=1', () => bubbles.first(), 8],
  ['a task', claimPath, 'task_id=1&is_double=0', () => taskButton('登录账号'), 100],
] as const)(
  'the reward of %s whose answer is lost is there all the same',
  async ([, path, form, button, gain]) => {
    await openTasks()
    const before = energy()
    const loads = (await world.requests(infoPath)).length
    // The server pays, but its answer is cut off.
    await fetch(`${world.address}${path}`, {
      method: 'POST',
      headers: { authorization: LoginHelper.token ?? '' },
      body: new URLSearchParams(form),
    })
    await world.fault(path, { status: 502, times: 1 })
    await button().click()
    await vi.waitFor(() => expect(energy()).toBe(before + gain))
    await vi.waitFor(async () => expect((await world.requests(infoPath)).length).toBeGreaterThan(loads))
  },
)

test('a video doubles the reward, closing the offer asks for nothing', async () => {
  await openTasks()
  EasyEvents.notify({ name: 'setAlarm' })
  EasyEvents.notify({ name: 'chatOnce' })
  rows()
  await taskButton('和明星聊完').click()
  await expect.element(text('恭喜你获得30澄悦能量')).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).click()
  expect(rows()).toEqual(['tasklist 5', 'tasklist 7', 'task_double 1'])

  await taskButton('设好第一个').click()
  await expect.element(text('恭喜你获得3澄悦币')).toBeVisible()
  await text('再获得3澄悦币').click()
  await vi.waitFor(async () =>
    expect(await bodies(claimPath)).toEqual([
      'task_id=3&is_double=0',
      'task_id=2&is_double=0',
      'task_id=2&is_double=1',
    ]),
  )
  await vi.waitFor(() => expect(serviceLocator.get(UserModel).coin).toBe(72.5))
  expect(rows()).toEqual([
    'tasklist 5',
    'tasklist 7',
    ...[1, 2, 3, 4].map((action) => `task_double ${action}`),
  ])
})

test('half a coin is told to the fan as it is, and cut from the usage rows', async () => {
  const task = { task_id: 5, type: 1, task_type: 6, title: '聊一次', num: 1, is_double: 1, max: 9 }
  const reward = { reward_type: 'coin', reward_num: 0.5 }
  const time_stamp = Math.round(Date.now() / 1000)
  await world.fault(tasksPath, { data: { list: [{ ...task, ...reward }], time_stamp } })
  await world.fault(claimPath, { data: reward })
  await openPage('/task_page/main')
  EasyEvents.notify({ name: 'chatOnce' })
  await taskButton('聊一次').click()
  await expect.element(text('恭喜你获得0.5澄悦币')).toBeVisible()
  await expect.element(text('再获得0.5澄悦币')).toBeVisible()
  expect(reported('lumaroo_tasklist').at(-1)).toMatchObject({ action: 7, task_coin: 0, coin_gettotal: 0 })
})

test('no ad to be had is said', async () => {
  await openTasks()
  EasyEvents.notify({ name: 'chatOnce' })
  host.answer('com.vendra.ad/main', 'showRewardAd', () => false)
  host.answer('com.vendra.ad/main', 'loadRewardAd', () => false)
  await taskButton('和明星聊完').click()
  await text('再获得30澄悦能量').click()
  await told('服务器开小差了，请稍后重试')
  expect(await bodies(claimPath)).toHaveLength(1)
})

test('coming back from the shop loads anew, without a word', async () => {
  const opened = await openTasks()
  await page.getByRole('button', { name: /澄悦能量 \d/ }).click()
  expect(rootNavigator.top?.name).toBe('/shop_page/main')
  const before = (await world.requests(infoPath)).length
  rootNavigator.pop()
  await vi.waitFor(async () => expect(await world.requests(infoPath)).toHaveLength(before + 1))
  await page.getByRole('button', { name: '返回' }).click()
  expect(opened.isOpen).toBe(false)
  expect(rows()).toEqual(['tasklist 1', 'tasklist 3', 'tasklist 6'])
})

test('an open task leads to where it is done', async () => {
  await openTasks()
  await taskButton('拆一个萌徒盲盒').click()
  expect(rootNavigator.top?.name).toBe('/lottery/main')
  rootNavigator.pop()
  const [card] = serviceLocator.get(TaskDataModel).cards!
  TaskRouteHelper.toPage(Object.assign(card, { link: '/goods_page/detail?id=11' }))
  await expect.element(page.getByRole('button', { name: '买TA' })).toBeVisible()
  rootNavigator.pop()
  const heard = vi.fn()
  EasyEvents.register('toMainPageTable', { valueListener: heard })
  await taskButton('看明星花絮').click()
  expect(rootNavigator.top?.name).toBe('/home')
  expect(heard).toHaveBeenCalledWith(expect.objectContaining({ value: 1, payload: 0 }))
  EasyEvents.unregister('toMainPageTable', { listener: heard })
})

test('a failed load leaves what is there, and offers another try where nothing is', async () => {
  const tasks = serviceLocator.get(TaskDataModel)
  await openTasks()
  await world.fault(tasksPath, { status: 500 })
  await openPage('/task_page/main')
  await told('服务器开小差了，请稍后重试')
  await expect.element(text('看明星花絮')).toBeVisible()

  tasks.cards = null
  await world.fault(tasksPath, { code: 5, msg: '港口今天休息' })
  await openPage('/task_page/main')
  await expect.element(text('港口今天休息')).toBeVisible()
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  await world.clearFaults()
  await retry.click()
  await expect.element(text('看明星花絮')).toBeVisible()
})

test.each([
  ['the network', () => host.network.set('none'), () => host.network.set('wifi')],
  [
    'an answer for this fan',
    () => Promise.all([tasksPath, infoPath].map((path) => world.fault(path, { status: 500 }))),
    () => world.clearFaults().then(() => logIn(LoginType.weChat)),
  ],
])('a page that began without %s loads as a whole when it comes', async (_, lose, find) => {
  await logIn()
  serviceLocator.get(TaskDataModel).cards = null
  await lose()
  await openPage('/task_page/main')
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  // The shop leads to a second one.
  RouteToPage.toPage('/task_page/main')
  await vi.waitFor(() => expect(reported('lumaroo_tasklist')).toHaveLength(2))
  await expect.element(retry).toBeVisible()
  await find()
  await expect.element(text('看明星花絮')).toBeVisible()
  await vi.waitFor(() => expect(bubbles.elements()).toHaveLength(5))
})
