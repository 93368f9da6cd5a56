/*
 * Tests the welfare page and the redeeming of gift codes, coming from the mine page so that its
 * balance can be checked afterwards. The sandbox's server keeps count of used codes, so a second
 * try with the same code is refused until the next reset. The tests compare three things: what the
 * dialog says, which requests went out, and what the pages show after the dialog has closed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { Finger } from '#sandbox/Finger.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const listPath = '/api/v1/u/welfare/have_list'
const codePath = '/api/v1/u/welfare/cdk_exchange'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const said = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()
const code = page.getByRole('textbox', { name: '兑换码' })

beforeEach(async () => {
  await world.reset({ all: true })
  await openPage('/mine_page/main')
  host.traffic.length = 0
})

test('a gift code is redeemed once however hastily, and brings its energy to the page behind', async () => {
  await expect.element(button('澄悦能量 1280')).toBeVisible()
  await button('我的福利').click()
  await button('活动礼品兑换').click()
  await button('立即领取').click()
  await told('礼品兑换码不能为空')
  // The blank at the end must not keep the code from being accepted.
  await code.fill('DENGTA200 ')
  // The element's own `click` runs at once, so both taps come before the page can redraw. An
  // awaited click would leave time for a disabled button to appear and would prove less.
  const take = button('立即领取').element() as HTMLElement
  take.click()
  take.click()
  await said('恭喜你成功兑换')
  expect(await world.requests(codePath)).toHaveLength(1)
  await button('收下').click()

  await button('活动礼品兑换').click()
  await expect.element(code).toHaveValue('')
  await code.fill('DENGTA200')
  await button('立即领取').click()
  await told('兑换失败:已经兑换')
  // A refused code stays in the field for correcting, while after a success the dialog opened
  // empty.
  await expect.element(code).toHaveValue('DENGTA200')
  await world.fault(codePath, { code: 5, msg: '活动还没开始' })
  await button('立即领取').click()
  await told('兑换失败:活动还没开始')
  await button('关闭').click()
  await button('返回').last().click()
  // 1280 and the gift's 200 make 1480, so the gift was counted once, and the mine page shows it
  // without being reopened.
  await expect.element(button('澄悦能量 1480')).toBeVisible()
  // The two 5s are the two openings of the dialog, and the 4 is the way back.
  expect(reported('lumaroo_me_welfare').map(({ action }) => action)).toEqual([1, 5, 5, 4])
})

// In the first case the server carries out the exchange but answers with 502; in the second the
// code was used before, unknown to the page. Both times the fan reads of a failure, yet the
// balance must rise.
test.for([
  [
    'just now',
    '服务器开小差了，请稍后重试',
    () => world.fault(codePath, { acts: true, status: 502, times: 1 }),
  ],
  ['before', '已经兑换', () => WelfareRequest.exchangeByCode('DENGTA200')],
] as const)('a gift whose answer was lost %s is there all the same', async ([, reason, lose]) => {
  // Puts the old balance on the page before the code is used up. Otherwise the second case could
  // start with 1480 and prove nothing.
  await serviceLocator.get(UserModel).refreshUserInfo()
  await expect.element(button('澄悦能量 1280')).toBeVisible()
  await lose()
  await button('我的福利').click()
  await button('活动礼品兑换').click()
  await code.fill('DENGTA200')
  await button('立即领取').click()
  await told(`兑换失败:${reason}`)
  await button('关闭').click()
  await button('返回').last().click()
  await expect.element(button('澄悦能量 1480')).toBeVisible()
})

test('a thing for a gift code joins the others, and each shows its code again', async () => {
  // The first answer has no list, so the page starts out empty. The fault is then used up, and the
  // loading after the gift brings the real list.
  await world.fault(listPath, { data: { qq: '123' }, times: 1 })
  await button('我的福利').click()
  await expect.element(button('抽盲盒换福利')).toBeVisible()
  await button('活动礼品兑换').click()
  await code.fill('WANANGANGWAN')
  await button('立即领取').click()
  await said('恭喜你抢到了')
  await button('关闭').click()

  const card = page.getByRole('button', { name: '六星拍立得' }).first()
  await card.click()
  await said('恭喜你抢到了')
  // The same gift is shown from two places: source 3 after the redeeming, source 2 from its card
  // in the list. The 4 between them comes from closing the first dialog.
  expect(reported('lumaroo_welfare_reality_exchange')).toMatchObject([
    { action: 1, source: 3, welfare_id: '3' },
    { action: 4, source: 3 },
    { action: 1, source: 2, welfare_id: '3', welfare_title: '六星拍立得' },
  ])
  expect(reported('lumaroo_me_welfare').at(-1)).toEqual({ action: 3, welfare_id: '3', title: '六星拍立得' })
})

test('who takes a gift code at the end of a long list stays there', async () => {
  await button('我的福利').click()
  await expect.element(button('六星拍立得')).toBeVisible()
  const last = button('砚舟晚安书单')
  // Turns the wheel again on each try, because the last entry exists only once the second page has
  // been loaded.
  await vi.waitFor(async () => {
    await new Finger().wheel(195, 500, 0, 5000)
    expect(last.query()).not.toBeNull()
  })
  await button('活动礼品兑换').click()
  await code.fill('WANANGANGWAN')
  await button('立即领取').click()
  await said('恭喜你抢到了')
  await button('关闭').click()
  // Scrolling fetched pages 1 and 2. After the gift both are fetched again, not just the first,
  // and so the last entry is still there for the fan.
  await vi.waitFor(async () =>
    expect((await world.fields(listPath)).map(({ page }) => page)).toEqual(['1', '2', '1', '2']),
  )
  await expect.element(last).toBeInTheDocument()
})

test('who has nothing yet is led to the blind boxes, and comes back to what they won there', async () => {
  // Empty for one request only, so that the list loaded after coming back is filled.
  await world.fault(listPath, { data: null, times: 1 })
  await button('我的福利').click()
  await button('抽盲盒换福利').click()
  expect(rootNavigator.top?.name).toBe('/lottery/main')
  expect(reported('lumaroo_me_welfare').at(-1)).toMatchObject({ action: 2 })
  rootNavigator.back()
  await expect.element(button('六星拍立得')).toBeVisible()
})
