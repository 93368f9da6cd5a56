/*
 * Drives a purchase through the real pages, against a sandbox server (world) and a sandbox phone
 * (host), from the choice of goods to the toast about the payment. Before each test both are put
 * back to a known state. WeChat either answers through the sandbox's own pay method or is silenced
 * with a null answer; then the test pays at the server, sends WeChat's word or brings the app back
 * to the foreground itself. The checks mostly compare the orders sent, the calls to WeChat and the
 * toasts, because one want must end in one payment.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { FileCache } from '#common/http/FileCache.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { rootNavigator } from '#platform'
import { login } from '#sandbox/host/channels/login.ts'
import { isOn } from '#sandbox/isOn.ts'
import { openFileIndex } from '#sandbox/openFileIndex.ts'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'

const paths = {
  confirm: '/api/v2/u/mall/cart/confirmation',
  order: '/api/v2/u/mall/cart/order',
  status: '/api/v2/u/mall/order/status',
}
/**
 * The sandbox's own pay method is kept at hand, so that a test that has silenced WeChat can let it
 * speak again.
 */
const [{ name: channel, methods }] = login
const toast = vi.spyOn(KToast, 'show')
const button = (name: string) => page.getByRole('button', { name, exact: true })
const commit = button('提交订单')
const lamp = page.getByRole('heading', { level: 1, name: '澜澜「灯塔值班」小夜灯' })
const orders = async () => (await world.requests(paths.order)).length
const payments = () => host.calls(channel, 'pay')
const said = (text: string) => vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith(text))
/**
 * Pairs as OrderPayment reports them through payResult(): [1, '9999'] for a paid order, [2,
 * '12002'] for one that the server calls unpaid.
 */
const results = () =>
  reported('lumaroo_product_order')
    .filter(({ action }) => action === 5)
    .map(({ pay_result, error }) => [pay_result, error])

beforeAll(openFileIndex)
beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
  host.answer(channel, 'pay', methods.pay)
  toast.mockClear()
})

async function choose(option: string): Promise<void> {
  await button('买TA').last().click()
  await button(option).click()
  await button('立即购买').click()
}

/** As far as the order's confirmation. */
async function buyLamp(): Promise<void> {
  await openPage('/goods_page/detail', { id: 1 })
  await choose('暖光款')
  await expect.element(commit).toBeEnabled()
}

/** For a fan who sees nothing of WeChat, until it was called so often. */
const tapUntilCalled = (times: number) =>
  vi.waitFor(async () => {
    // commitAndPay() drops a tap within 3000 ms of the last call, so a second call takes repeated
    // taps.
    await commit.click()
    expect(payments().length).toBeGreaterThanOrEqual(times)
  })

/**
 * Pays the order of the latest call at the server alone. The app learns of it only when it asks,
 * which a word from WeChat, a return to the foreground or another tap brings about.
 */
async function payInWeChat(): Promise<void> {
  const [{ args }] = payments().slice(-1)
  const body = new URLSearchParams({ prepay_id: (args as { prepayId: string }).prepayId })
  await fetch(`${world.address}/wechat/payments`, { method: 'POST', body })
}

const weChatSays = (state: 'success' | 'cancel') => host.emit('com.vendra.login/event', { option: 1, state })

/** Also where the page has gone, or a dialog lies above it. */
const tapCommit = () => (commit.query() as HTMLElement | null)?.click()

/**
 * The return to the foreground starts the 3000 ms wait in payByWeChat(). If no word comes in that
 * time, it ends with null and the server is asked.
 */
function visitWeChat(): void {
  host.visibility.set('background')
  host.visibility.set('foreground')
}

test('two quick taps order and pay once, and one step back leaves the mall', async () => {
  await openPage('/goods_page/orderlist')
  RouteManager.instance.jumpByUrl('/goods_page/detail?id=1', { replace: false })
  await choose('暖光款 · 加星空灯罩')
  await expect.element(commit).toBeEnabled()
  const element = commit.element() as HTMLButtonElement
  // No await stands between the clicks. commitAndPay() sets #isBusy before its first await, so a
  // second call in the same turn does nothing.
  element.click()
  element.click()
  await said('支付成功')
  await expect.element(lamp).toBeVisible()
  expect([await orders(), payments().length, results()]).toEqual([1, 1, [[1, '9999']]])
  rootNavigator.back()
  expect(rootNavigator.top?.name).toBe('/goods_page/orderlist')
})

test('the last pieces are not on offer any more to the fan who has bought them', async () => {
  await openPage('/goods_page/detail', { id: 1 })
  const option = button('暖光款 · 加星空灯罩')
  await button('买TA').click()
  await option.click()
  // Makes it two pieces. The payment refreshes GoodsModel, which is how the option comes to be
  // disabled below.
  await button('增加').click()
  await button('立即购买').click()
  await commit.click()
  await said('支付成功')
  await isOn('/goods_page/detail')
  await button('买TA').click()
  await expect.element(option).toBeDisabled()
})

test.for([
  { isPaid: true, calls: 1, text: '支付成功', row: [1, '9999'] },
  { isPaid: false, calls: 2, text: '支付失败，请重试', row: [2, '12002'] },
])('WeChat comes back without a word, paid: $isPaid', async ({ isPaid, calls, text, row }) => {
  host.answer(channel, 'pay', () => null)
  await buyLamp()
  await tapUntilCalled(calls)
  if (isPaid) await payInWeChat()
  visitWeChat()
  await said(text)
  expect([await orders(), results()]).toEqual([1, [row]])
  if (isPaid) return
  host.answer(channel, 'pay', methods.pay)
  // The code for an unknown order makes #ask() drop the open order. Nothing payable is left, so
  // this tap places a second one.
  await world.fault(paths.status, { code: 100002, msg: '没有找到这个订单', times: 1 })
  await commit.click()
  await said('支付成功')
  expect(await orders()).toBe(2)
})

test('a payment that may have gone through is asked for before anything new is ordered', async () => {
  host.answer(channel, 'pay', () => null)
  await buyLamp()
  await commit.click()
  await vi.waitFor(() => expect(payments()).toHaveLength(1))
  await payInWeChat()
  // While the status can't be read, #ask() answers 'told' and #choose() stops there, before it
  // confirms, orders or calls WeChat.
  await world.fault(paths.status, { status: 500 })
  const busy = '服务器开小差了，请稍后重试'
  await vi.waitFor(() => {
    // One tap more would ask again, and may hear of the payment.
    if (toast.mock.lastCall?.[0] !== busy) tapCommit()
    expect(toast).toHaveBeenLastCalledWith(busy)
  })
  await world.clearFaults()
  await commit.click()
  await said('支付成功')
  expect([await orders(), payments().length]).toEqual([1, 1])
})

/** What happens after WeChat was called, and how many orders it takes until the fan hears of a success. */
const wants: [string, number, () => Promise<void>][] = [
  [
    'it is not paid at first',
    1,
    async () => {
      visitWeChat()
      await said('支付失败，请重试')
    },
  ],
  [
    'it is paid, and the server too busy to say so',
    1,
    async () => {
      await payInWeChat()
      await world.fault(paths.status, { code: 100500, msg: '系统繁忙', times: 1 })
      visitWeChat()
      // A failed answer says nothing about the payment, so the order stays open and a later tap
      // asks after it again.
      await said('服务器开小差了，请稍后重试')
    },
  ],
  [
    'it is paid while another tap is under way',
    1,
    async () => {
      const letGo = await world.hold(paths.confirm)
      await vi.waitFor(async () => {
        tapCommit()
        // The page's load and the first tap made one confirmation each. The third belongs to the
        // second tap, which now hangs in #update().
        expect(await world.requests(paths.confirm)).toHaveLength(3)
      })
      await payInWeChat()
      await world.fault(paths.status, { status: 500, times: 1 })
      weChatSays('success')
      await said('服务器开小差了，请稍后重试')
      // Only now does the tap go on. #choose() looks up the open orders again, finds this one
      // marked isPaid, and neither orders nor calls WeChat.
      await letGo()
    },
  ],
  [
    'the word on the first call comes after the second, which is paid',
    1,
    async () => {
      await tapUntilCalled(2)
      weChatSays('cancel')
      // This word reaches the listener of the second call, though it speaks of the first. It sets
      // isTold but doesn't end the listening.
      await said('支付失败，请重试')
      await payInWeChat()
      // After the first "no" the next question is a quiet one, without a dialog, and yet a payment
      // is still shown.
      visitWeChat()
      await said('支付成功')
    },
  ],
  [
    'it is to go elsewhere by then',
    2,
    async () => {
      visitWeChat()
      await said('支付失败，请重试')
      const place = { province: '浙江省', city: '杭州市', district: '西湖区', code: '330106' }
      // The edit goes past the page. The next tap that counts only shows the new address; the one
      // after it agrees to it, and isPayable() turns the old order down for its other place, hence
      // two orders.
      await fetch(`${world.address}/api/v2/u/mall/address/edit?id=1`, {
        method: 'POST',
        headers: { authorization: LoginHelper.token ?? '' },
        body: new URLSearchParams({
          ...place,
          name: '林小满',
          mobile: '13800001234',
          address: '灯塔路 7 号',
        }),
      })
    },
  ],
]

test.for(wants)('one want, one order: %s', async ([, ordered, happens]) => {
  host.answer(channel, 'pay', () => null)
  await buyLamp()
  await commit.click()
  await vi.waitFor(() => expect(payments()).toHaveLength(1))
  await happens()
  host.answer(channel, 'pay', methods.pay)
  await vi.waitFor(() => {
    tapCommit()
    expect(toast).toHaveBeenLastCalledWith('支付成功')
  })
  await expect.element(lamp).toBeVisible()
  // Calling WeChat again for the same order repeats its prepayId, so the distinct ones count the
  // orders that were called, not the calls.
  const called = payments().map(({ args }) => (args as { prepayId: string }).prepayId)
  expect([await orders(), new Set(called).size]).toEqual([ordered, ordered])
})

test('WeChat that opens only after more taps is heard, and paid once', async () => {
  host.answer(channel, 'pay', () => null)
  await buyLamp()
  await tapUntilCalled(2)
  // Before the second call the server was asked after the first order. That it is unpaid is no
  // news to the fan.
  expect(toast).not.toHaveBeenCalled()
  await payInWeChat()
  weChatSays('success')
  await said('支付成功')
  await expect.element(lamp).toBeVisible()
  expect(await orders()).toBe(1)
})

test('a success of WeChat that the server has not heard of yet is not paid twice', async () => {
  await buyLamp()
  // WeChat's success has marked the order isPaid, and #ask() doesn't answer 'unpaid' for such an
  // order. The next tap therefore asks the server again and doesn't call WeChat.
  await world.fault(paths.status, { data: { status: 10 }, times: 1 })
  await commit.click()
  await said('获取支付状态失败，请联系客服')
  await commit.click()
  await said('支付成功')
  expect([await orders(), results()]).toEqual([
    1,
    [
      [2, '10'],
      [1, '9999'],
    ],
  ])
})

test('who leaves the order while WeChat is silent loses no page, and pays once when they come again', async () => {
  host.answer(channel, 'pay', () => null)
  await buyLamp()
  await commit.click()
  await vi.waitFor(() => expect(payments()).toHaveLength(1))
  await payInWeChat()
  rootNavigator.back()
  // Leaving the page has disposed of its OrderPayment, which no longer listens, so this word goes
  // unheard.
  weChatSays('success')
  await expect.element(button('立即购买')).toBeVisible()
  expect(toast).not.toHaveBeenCalled()

  await button('立即购买').click()
  // The new page has an OrderPayment of its own, but openOrders is shared and finds the order by
  // the same fan, goods and number. The server calls it paid before WeChat would be called.
  await commit.click()
  await said('支付成功')
  await expect.element(lamp).toBeVisible()
  expect([await orders(), payments().length]).toEqual([1, 1])
})

test('a login in the middle of an order leaves it to the fan to order', async () => {
  await buyLamp()
  const login = vi
    .spyOn(LoginHelper, 'openLoginDialog')
    .mockImplementationOnce(({ onClose }) => onClose(true))
  // The order isn't sent again after the login. The first tap ends there, and the refused request
  // counts as one of the two below.
  await world.fault(paths.order, { status: 401, body: '{"code":100402}', times: 1 })
  await commit.click()
  await vi.waitFor(() => expect(login).toHaveBeenCalledOnce())
  await commit.click()
  await said('支付成功')
  expect([await orders(), payments().length]).toEqual([2, 1])
})

test('an account that logs in on the way orders nothing that it has not seen', async () => {
  host.answer(channel, 'pay', () => null)
  // The order stays open on this phone.
  await openPage('/goods_page/detail', { id: 4 })
  await choose('马克杯')
  await commit.click()
  await vi.waitFor(() => expect(payments()).toHaveLength(1))
  visitWeChat()
  await said('支付失败，请重试')

  // The tests after this one need the first fan again.
  onTestFinished(() => logIn())
  vi.spyOn(LoginHelper, 'openLoginDialog').mockImplementationOnce(async ({ onClose }) => {
    vi.spyOn(host, 'ask').mockResolvedValueOnce('second-fan')
    await logIn()
    onClose(true)
  })
  await world.fault(paths.status, { status: 401, body: '{"code":100402}', times: 1 })
  await commit.click()
  // The tap ended unpaid under another account, so onOutcome had the order confirmed for that fan,
  // who has no address yet.
  await expect.element(button('去添加收货地址')).toBeVisible()
  expect([await orders(), payments().length]).toEqual([1, 1])
})

// The last value is the page on top afterwards: 11003 leaves the goods altogether, 11002 closes
// only the order's page so that the number can be changed, and another code leaves the order open.
test.for([
  [11003, '商品已下架，请选购其他商品', '/home'],
  [11002, '商品库存不足，请修改购买数量', '/goods_page/select'],
  [42, '服务器开小差了，请稍后重试', '/goods_page/order'],
] as const)('refusal %i, also without a reason', async ([code, text, top]) => {
  await buyLamp()
  await world.fault(paths.order, { code, msg: '' })
  await commit.click()
  await said(text)
  await isOn(top)
  expect(payments()).toEqual([])

  await world.clearFaults()
  // The same text is awaited again, and the earlier toast would satisfy that at once.
  toast.mockClear()
  // Now the refusal meets the page's load instead of the tap. Both end in #processError().
  await world.fault(paths.confirm, { code, msg: '' })
  await openPage('/goods_page/detail', { id: 1 })
  await choose('暖光款')
  await said(text)
  await isOn(top)
})

test('after a look at another order, the fan pays for what they see', async () => {
  await buyLamp()
  const other = RouteManager.instance.jumpWithParams('/goods_page/detail', { id: 4 })
  await choose('马克杯')
  await expect.element(page.getByText('类型: 马克杯')).toBeVisible()
  rootNavigator.back()
  rootNavigator.back()
  other?.close()
  // The third confirmation is the one that returnTo() asks for when the lamp's order is uncovered.
  await vi.waitFor(async () => expect(await world.requests(paths.confirm)).toHaveLength(3))
  // On another phone of theirs they look at mugs.
  await fetch(`${world.address}${paths.confirm}`, {
    method: 'POST',
    headers: { authorization: LoginHelper.token ?? '' },
    body: new URLSearchParams({ item: '4,40,2' }),
  })
  await commit.click()
  await said('支付成功')
  await expect.element(lamp).toBeVisible()
  const confirmed = (await world.requests(paths.confirm)).map(({ body }) =>
    new URLSearchParams(body).get('item'),
  )
  // In order: the lamp's page, the mug's page, the return to the lamp, the other phone, and the
  // tap. The tap must confirm the lamp again, because the server keeps one order for each fan.
  expect(confirmed).toEqual(['1,10,1', '4,40,1', '1,10,1', '4,40,2', '1,10,1'])
})

test('a price that has risen is shown before anything is ordered', async () => {
  await buyLamp()
  const { data } = await fetch(`${world.address}${paths.confirm}`, {
    method: 'POST',
    headers: { authorization: LoginHelper.token ?? '' },
    body: new URLSearchParams({ item: '1,10,1' }),
  }).then((answer) => answer.json())
  // The fault stays, so the first tap finds 120 instead of the price shown, and the last one finds
  // 120 again and may order.
  await world.fault(paths.confirm, { data: { ...data, total_fee: 120 } })
  // Waits for the page to arrive.
  await commit.hover()
  const { x, y } = commit.element().getBoundingClientRect()
  // Hits whatever lies at that spot, as a finger would, and so the loading dialog when it covers
  // the button.
  const tap = () => (document.elementFromPoint(x + 20, y + 20) as HTMLElement).click()
  // A double tap, whose second half comes before anybody has read a word.
  tap()
  // #confirmShown() holds the dialog for 300 ms after a change, so this click at 200 ms should
  // still meet it.
  setTimeout(tap, 200)
  await said('订单有变化，请确认后再提交')
  await expect.element(page.getByText('¥ 120.00').first()).toBeVisible()
  await FutureUtil.wait(400)
  expect(await orders()).toBe(0)
  await commit.click()
  await said('支付成功')
})

test('a region file that can’t be read is fetched anew', async () => {
  const file = '/files/regions.json'
  // A cached copy would keep the broken answer from being fetched at all.
  await FileCache.remove(`${world.address}${file}`)
  await world.fault(file, { body: '[]' })
  await openPage('/goods_page/detail', { id: 1 })
  await choose('暖光款')
  const retry = button('重试')
  await expect.element(retry).toBeVisible()
  await world.clearFaults()
  await retry.click()
  await expect.element(commit).toBeEnabled()
  const loads = reported('lumaroo_product_order')
  // Both loads report the page first and its outcome after: 12000 for the missing regions, then
  // success on the retry.
  expect(loads.map(({ action, error }) => [action, error])).toEqual([
    [6, '9999'],
    [7, '12000'],
    [6, '9999'],
    [1, '9999'],
  ])
})
