/*
 * Runs the lottery page, the reward dialogs and the card page in a browser against a simulated
 * server and host. Most tests bend one answer of the server, tap as a fan would, and then compare
 * three things: what is on the screen, which orders reached the server, and which usage rows were
 * reported. Reading the rows also takes them away, so each comparison covers only what happened
 * since the last one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LoginType } from '#login'
import { host, logIn, openPage, takeReported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'
import { Prefs } from '#system/utils/Prefs.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

const exchangePath = '/api/v1/u/welfare/do'
const listPath = '/api/v1/a/welfare/list'
const text = (content: string | RegExp) => page.getByText(content, { exact: true })
const card = (name: string) => page.getByRole('article').filter({ hasText: name })
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * The bodies of the orders sent so far; their number shows whether a tap has spent anything.
 */
const orders = async () => (await world.requests(exchangePath)).map(({ body }) => body)
const rows = () => takeReported(/^welfare/)

beforeEach(async () => {
  await world.reset({ all: true })
  await Prefs.setInt('tip_free_chance', 1)
  await Prefs.setInt('prefs_key_timestamp', Math.floor(Date.now() / 1000))
})

/**
 * Waits for a known reward, then drops the rows that opening the page has caused, so a test sees
 * only its own.
 */
async function openLottery() {
  await openPage('/lottery/main')
  await expect.element(card('六星拍立得')).toBeInTheDocument()
  rows()
}

/**
 * The server's time in seconds, fixed so that the countdowns do not depend on the day of the run.
 * `at` gives a moment relative to it, as `at(-1)` for a second ago.
 */
const now = 1_800_000_000
const at = (seconds: number) => new Date((now + seconds) * 1000).toISOString()
const reward = {
  ...{ id: 1, name: '奖品', desc: '说明', cover: '', num: 100, do_num: 50, user_num: 99, user_do_num: 1 },
  ...{ status: 1, d_ok: 1, d_time: '', ss_at: '', tag: '', type: 3 },
  welfare_terms: [{ t_num: 2, current_num: 1, cover: '' }],
}

// Each case names the fields changed in `reward`, the texts its card must show and those it must
// not. Beyond the stock, 120 of 100, the share stays at 100%; with a stock of 0 it must be 0% and
// not NaN. An opening time of one second ago counts as open although `d_ok` is still 2, while a
// time that cannot be read leaves the reward waiting.
test.each([
  ['open', {}, ['50.00%', '已兑换50', '1/2', '兑换限制次数 1/99'], []],
  ['sold out, and beyond', { do_num: 120 }, ['100.00%', '抢完了'], ['兑换']],
  ['nothing taken yet', { do_num: 0 }, ['0%'], []],
  ['without a stock', { num: 0, do_num: 0 }, ['0%'], ['NaN%']],
  ['used up', { user_do_num: 99 }, ['已兑换'], ['先到先得，手慢无', '兑换限制次数 99/99']],
  ['opening in a day', { d_ok: 2, d_time: at(86_400) }, ['兑换'], ['50.00%', '抢完了']],
  ['opening in three days', { d_ok: 2, d_time: at(72 * 3600 + 60) }, ['兑换'], [/^\d\d:\d\d:\d\d$/]],
  ['open since a second', { d_ok: 2, d_time: at(-1) }, ['50.00%', '兑换限制次数 1/99'], []],
  ['opening some day', { d_ok: 2, d_time: 'soon' }, ['兑换'], [/开始兑换|NaN/]],
  ['closed', { d_ok: 3 }, ['兑换条件：', '1/2', '兑换'], ['先到先得，手慢无']],
  ['over', { status: 3 }, ['已结束', '兑换条件：'], ['1/2']],
  ['coming', { status: 2, d_time: '2027-05-23 09:00' }, ['2027-05-23 09:00公布兑换时间'], ['兑换条件:']],
])('a reward that is %s', async (_state, changes, shown, absent) => {
  const data = { time_stamp: now, list: [{ ...reward, ...changes }] }
  await world.fault(listPath, { data })
  await openPage('/lottery/main')
  await expect.element(card('奖品')).toBeInTheDocument()
  // These queries do not wait, which is enough once the card is there. The second argument names
  // the missing text when a case fails.
  for (const each of shown) expect(card('奖品').getByText(each, { exact: true }).query(), each).not.toBeNull()
  for (const each of absent) expect(card('奖品').getByText(each, { exact: true }).query()).toBeNull()
})

test('a count of many toys stays in one line', async () => {
  const welfare_terms = [{ t_num: 10, current_num: 120, cover: '' }]
  await world.fault(listPath, { data: { time_stamp: now, list: [{ ...reward, welfare_terms }] } })
  await openPage('/lottery/main')
  const count = card('奖品').getByText('120/10', { exact: true })
  await expect.element(count).toBeInTheDocument()
  // An inline element has one rectangle for each line it takes up, so a wrapped count would give
  // two.
  expect(count.element().getClientRects()).toHaveLength(1)
})

test('a reward can be had the moment its countdown ends', async () => {
  const data = { time_stamp: now, list: [{ ...reward, d_ok: 2, d_time: at(3600) }] }
  await world.fault(listPath, { data })
  await openPage('/lottery/main')
  await expect.element(text(/^00:59:\d\d$/)).toBeInTheDocument()
  // Drops what opening the page has reported, so that only the row of the early tap is left.
  host.traffic.length = 0
  await card('奖品').getByRole('button').click()
  await told('未到兑换时间')
  expect(rows()).toEqual(['welfare_page 7 2 1 奖品 2'])
  // Sets the clock to the exact second of the opening, which already counts as open. The card must
  // change without a reload or a tap.
  ServerClock.set(now + 3600)
  await expect.element(text('兑换限制次数 1/99')).toBeInTheDocument()
  // The early tap was answered on the spot and never became an order.
  expect(await orders()).toEqual([])
})

test('a code is saved as a picture, and the customer service opens in QQ', async () => {
  await openLottery()
  await card('六星拍立得').getByRole('button').click()
  await expect.element(text('恭喜你抢到了')).toBeVisible()
  await expect.element(page.getByText(/^福利码：[\w-]{19}$/)).toBeVisible()
  // One row for the exchange, with 4 as its result, and one for the dialog, with source 1 for the
  // lottery.
  expect(rows()).toEqual(['welfare_page 7 4 3 六星拍立得 2', 'welfare_reality_exchange 1 1 3 六星拍立得'])

  const native = 'com.vendra.common.native_call'
  // The host first refuses to save, and the preview must not appear; then it agrees, and it must.
  host.answer(native, 'saveAlbum', () => false)
  await button('保存').click()
  await told('保存失败')
  expect(page.getByAltText('已保存的图片').query()).toBeNull()
  host.answer(native, 'saveAlbum', () => true)
  await button('保存').click()
  await told('保存成功')
  await expect.element(page.getByAltText('已保存的图片')).toBeInTheDocument()

  await button('联系客服').click()
  await vi.waitFor(() => expect(host.calls('links', 'open')).toHaveLength(1))
  // The dot at the end asks for a source that is not empty, without fixing its value.
  expect(host.calls('links', 'open')[0].args).toMatch(
    /^mqqwpa:\/\/im\/chat\?chat_type=wpa&uin=2852100101&version=1&src_type=web&web_src=./,
  )
  await button('关闭').click()
  // Two tries at saving, the chat and the cross. Closing by the cross gives 4 alone, without the 5
  // for leaving in another way.
  expect(rows().map((row) => row.split(' ')[1])).toEqual(['2', '2', '3', '4'])
})

// Code from the server, text for the fan, and result in the row. The last code has no branch of
// its own, so the server's message is shown and the result is 6.
test.each([
  [2001, '手速太慢抢完了', 3],
  [2003, '萌徒未集齐，收集更多萌徒再来吧', 1],
  [100004, '兑换次数已经用完了', 6],
])('a refusal with %i is told, and the toys are counted anew', async (code, message, result) => {
  await openLottery()
  await world.fault(exchangePath, { code, msg: '兑换次数已经用完了' })
  // The list was already loaded when the page opened; after this reset, the single request
  // expected below is the one that follows the refusal. The fault set above must still hold.
  await world.reset()
  await card('六星拍立得').getByRole('button').click()
  await expect.element(page.getByText(message)).toBeInTheDocument()
  expect(rows()).toEqual([`welfare_page 7 ${result} 3 六星拍立得 2`])
  await vi.waitFor(async () => expect(await world.requests(listPath)).toHaveLength(1))
})

test('a guest who logs in sees what the account has before it is spent', async () => {
  await openLottery()
  await logIn(LoginType.device)
  // Stands in for the login dialog: it logs in at once and reports success, so the callbacks of
  // the real code still run.
  const asked = vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementation(async ({ onClose }) => {
    await logIn()
    onClose(true)
  })
  const exchange = card('六星拍立得').getByRole('button')
  await expect.element(exchange).toBeVisible()
  // Holds back the new account's list, to show that the old reward cannot be tapped until it is
  // there.
  const letGo = await world.hold(listPath, { times: 1 })
  await exchange.click()
  await expect.element(exchange).not.toBeInTheDocument()
  await letGo()
  // The first tap only led to the login. This one places the order, hence exactly one below.
  await exchange.click()
  await expect.element(text('恭喜你抢到了')).toBeVisible()
  expect(await orders()).toHaveLength(1)
  await button('关闭').click()

  // A guest again, but for support cards the login leads straight on to their page.
  await logIn(LoginType.device)
  await card('APP「挺」卡').getByRole('button').click()
  const count = page.getByText(/^兑换份数：1/)
  await expect.element(count).toBeVisible()
  // The account may be gone while the page is open.
  await logIn(LoginType.device)
  // Forgets the earlier logins, so that the one call expected below comes from the button on this
  // page.
  asked.mockClear()
  await button('兑换').last().click()
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce())
  await vi.waitFor(() => expect(LoginHelper.isAccountLogin).toBe(true))
  await expect.element(count).toBeVisible()
  // Still the one order from before: after the login the page stays open and nothing is spent.
  expect(await orders()).toHaveLength(1)
  asked.mockRestore()
})

test('toys become support cards, once for each order', async () => {
  await openLottery()
  await card('APP「挺」卡').getByRole('button').click()
  const count = page.getByText(/^兑换份数：/)
  await expect.element(count).toHaveTextContent('兑换份数：1/2')
  // The count stops at 2, the most the toys pay for, and may go down to 0, where the button is
  // disabled.
  for (const [name, shown] of [
    ['增加', '2/2'],
    ['增加', '2/2'],
    ['减少', '1/2'],
    ['减少', '0/2'],
  ]) {
    await button(name).click()
    await expect.element(count).toHaveTextContent(shown)
  }
  const exchange = button('兑换').last()
  await expect.element(exchange).toBeDisabled()
  await button('增加').click()
  await expect.element(exchange).toBeEnabled()
  rows()

  // Two clicks on the element itself come directly after one another, with no waiting in between,
  // so the second falls into the running order.
  const hasty = exchange.element() as HTMLElement
  hasty.click()
  hasty.click()
  await told('成功兑换挺卡~')
  // One card at 3 toys is paid, so the most falls from 2 to 1 and the count starts at 1 again.
  await expect.element(count).toHaveTextContent('1/1')
  expect(await orders()).toEqual(['id=1&toy_id=1&amount=1'])
  expect(rows()).toEqual(['welfare_page 7 4 1 APP「挺」卡 2', 'welfare_pick_exchange 4 1 1 星星团 经典 3'])

  // The same place of the other series.
  await page.getByRole('tab', { name: '跳跃版' }).click()
  // Both series happen to allow one card here, so the count alone does not show which is chosen;
  // the order that follows is for the classic one.
  await expect.element(count).toHaveTextContent('1/1')
  await page.getByRole('tab', { name: '经典版' }).click()
  await exchange.click()
  await expect.element(count).toHaveTextContent('0/0')
  rows()
  // With 0 of 0 the button can still be tapped, so that the fan learns why nothing happens. The
  // row has result 2 and no cost, and no third order is sent.
  await exchange.click()
  await told('萌徒数量不足')
  expect(rows()).toEqual(['welfare_pick_exchange 4 2 1 星星团 经典 '])
  expect(await orders()).toHaveLength(2)
})

test('each toy keeps its own price for a support card, also with a seventh in its series', async () => {
  // Seven toys in the first series and one in the second, 12 of each. Toy 8 costs 2 and the others
  // 3, so a price looked up by place instead of by id would come out wrong.
  const toysOf = (...ids: number[]) => ({ toys: ids.map((id) => ({ id, count: 12 })) })
  await world.fault('/api/v1/a/toy/list', { data: [toysOf(1, 2, 3, 4, 5, 6, 7), toysOf(8)] })
  const welfare_terms = [1, 2, 3, 4, 5, 6, 7, 8].map((t_id) => ({ t_id, t_num: t_id === 8 ? 2 : 3 }))
  const list = [{ ...reward, tag: 'tingcard', welfare_terms }]
  await world.fault(listPath, { data: { time_stamp: now, list } })
  await openPage('/lottery/main')
  await card('奖品').getByRole('button').click()
  const count = page.getByText(/^兑换份数：/)
  // 12 toys at 3 each make 4 cards; the other series, at 2 each, makes 6.
  await expect.element(count).toHaveTextContent('1/4')
  await page.getByRole('tab', { name: '跳跃版' }).click()
  await expect.element(count).toHaveTextContent('1/6')
})
