/*
 * Checks that a lost answer to something paid for ends in the right words and the right result.
 * The first table goes through the pages: each way to pay loses its answer once before and once
 * after the server has taken the price. The other tests call `spend` directly with the coins of a
 * UserModel, whose balance starts at 66.5. A fault with `acts` lets the server do its work and
 * loses the answer alone.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { LotteryRequest } from '#business/api/lottery/LotteryRequest.ts'
import { PropStoreApi } from '#business/api/shop/PropStoreApi.ts'
import { WelfareRequest } from '#business/api/welfare/WelfareRequest.ts'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { unsure } from '#common/http/unsure.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { LoginType } from '#login'
import { rootNavigator } from '#platform'
import { answered } from '#sandbox/answered.ts'
import { isOn } from '#sandbox/isOn.ts'
import { logIn, openPage, world } from '#sandbox/testing.ts'
import { FutureUtil } from '#system/utils/FutureUtil.ts'
import { takeFreeTip } from '../modules/lottery/takeFreeTip.ts'
import { openStarRankVotePage } from '../modules/star_rank/vote/openStarRankVotePage.ts'
import { spend } from './spend.ts'
import { UserModel } from './UserModel.ts'

const me = '/api/v1/a/me'
const exchange = '/api/v1/u/pay/exchange'
const draw = '/api/v1/a/lottery/draw'
const reward = '/api/v1/u/welfare/do'
const star = new StarRankInfo({ id: 1, name: '澜澜', pickId: 12 })
const lost = { status: 502, times: 1 }
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const card = (name: string) => page.getByRole('article').filter({ hasText: name }).getByRole('button')
const toasts = vi.spyOn(KToast, 'show')

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
  await takeFreeTip()
  await answered()
})

/** A toast or a dialog. */
const hears = (words: RegExp) =>
  vi.waitFor(() => expect([document.body.textContent, ...toasts.mock.calls].join()).toMatch(words))

async function openBoxes() {
  await openPage('/lottery/main')
  await expect.element(page.getByText('一大罐澄悦能量')).toBeInTheDocument()
  await button('开始').click()
  await vi.waitFor(() => expect(document.querySelector('[aria-label^="盲盒"] svg')).not.toBeNull())
}

test.each([
  {
    price: 'coins',
    path: exchange,
    open: () => openPage('/shop_page/main'),
    taps: [button(/^\+66/), button('立即兑换')],
    done: /兑换成功/,
    // The energy flies home first, and then the balance is asked for.
    rest: () => isOn('/shop_page/main'),
  },
  {
    price: 'energy',
    path: '/api/v2/a/pick/exchange_points_energy',
    open: () => openPage('/star_rank/vote', { data: star }),
    taps: [button(/^告白/), button('立即打榜')],
    done: /打榜成功/,
  },
  {
    price: 'a card',
    path: '/api/v2/a/pick/exchange_points_card',
    async open() {
      await WelfareRequest.exchangeCard(1, 1, 1)
      await openPage('/star_rank/detail', { id: 12 })
      openStarRankVotePage(star)
    },
    taps: [button(/卡”换积分/), button('立即打榜')],
    done: /打榜成功/,
  },
  { price: 'a free box', path: draw, open: openBoxes, taps: [button('盲盒5')], done: /萌徒已放入“已拥有”/ },
  {
    price: 'energy for a box',
    path: draw,
    // The first draw uses up what is free, so that the tapped box costs energy.
    async open() {
      await LotteryRequest.draw(0)
      await openBoxes()
    },
    taps: [button('盲盒5')],
    done: /萌徒已放入“已拥有”/,
  },
  {
    price: 'a set of toys',
    path: reward,
    open: () => openPage('/lottery/main'),
    taps: [card('一大罐澄悦能量')],
    done: /兑换成功/,
  },
  {
    price: 'toys of a kind',
    path: reward,
    async open() {
      await openPage('/lottery/main')
      await card('APP「挺」卡').click()
      await expect.element(page.getByText(/^兑换份数：1/)).toBeVisible()
    },
    taps: [button('兑换').last()],
    done: /成功兑换挺卡/,
  },
])('$price may be gone though the answer is lost', async ({ path, open, taps, done, rest }) => {
  await open()
  const tapAll = async () => {
    // Toasts of the round before would otherwise answer for this one.
    toasts.mockClear()
    // Nobody can tell what is gone from a purse that is still being counted.
    await answered()
    for (const each of taps) await each.click()
  }
  // The price stays in the purse here: `spend` finds a difference of 0 and hands back the failure.
  await world.fault(path, lost)
  await tapAll()
  await hears(/失败|重试/)
  // A dialog left open would lie over the buttons of the second round.
  if (rootNavigator.top?.kind === 'dialog') rootNavigator.back()
  // A quicker tap would count as the second half of a double one.
  await FutureUtil.wait(350)

  // Now the price is gone although the answer is a 502, so the page must tell of success without
  // any data.
  await world.fault(path, { ...lost, acts: true })
  await tapAll()
  await hears(done)
  await rest?.()
})

// Both fans have 66.5, and the exchange costs 6. With 60.5 left the difference is 6, a success;
// with 66.5 left it is 0, and the failure stays. The code 801 is the server's own and comes back
// at once: the balance is not asked for, or the fault on it would turn `left` into a dash.
test.each([
  { what: 'a taken price is a success', fault: { acts: true, status: 502 }, code: 0, left: '60.5' },
  { what: 'an untouched one a failure', fault: { status: 502 }, code: -1, left: '66.5' },
  { what: 'a refusal is one, too', fault: { code: 801 }, balance: 'lost', code: 801, left: '66.5' },
  {
    what: 'nobody knows without the balance',
    fault: { acts: true, status: 502 },
    balance: 'lost',
    code: unsure,
    left: '–',
  },
  { what: 'nor without that of before', fault: { status: 502 }, balance: 'old', code: unsure, left: '66.5' },
  {
    what: 'nor from that of another fan',
    fault: { status: 502 },
    balance: 'another’s',
    code: unsure,
    left: '66.5',
  },
])('after a lost answer $what', async ({ fault, balance, code, left }) => {
  const user = new UserModel()
  await user.refreshUserInfo()
  await world.fault(exchange, fault)
  const unanswered = () => world.fault(me, { status: 500, times: 1 })
  if (balance === 'old') {
    // Used up by the refresh below, so `before` is null while the later load succeeds and shows
    // 66.5.
    await unanswered()
    await user.refreshUserInfo()
  }
  const result = await spend(user.purse('coin'), 6, async () => {
    const answer = await PropStoreApi.exchange('2', 1)
    // Set after the exchange has answered, so that it meets the question that `spend` asks next.
    if (balance === 'lost') await unanswered()
    // The other fan has 66.5 as well: without the comparison of `uid` the difference would be 0
    // and pass for an untouched price.
    if (balance === 'another’s') await logIn(LoginType.weChat)
    return answer
  })
  expect([result.code, result.success, user.balanceText('coin')]).toEqual([code, code === 0, left])
  user.dispose()
})

test('a question of others that is lost meanwhile leaves no doubt', async () => {
  const user = new UserModel()
  await user.refreshUserInfo()
  await world.fault(exchange, { acts: true, status: 502 })
  const asked = (await world.requests(me)).length
  // Holds the question that `spend` asks after the lost answer, and no later one.
  const letGo = await world.hold(me, { times: 1 })
  const result = spend(user.purse('coin'), 6, () => PropStoreApi.exchange('2', 1))
  const isAsked = (times: number) =>
    vi.waitFor(async () => expect(await world.requests(me)).toHaveLength(asked + times))
  await isAsked(1)
  // Set once the held question is on its way, so it is the one of `loadMissing` that fails.
  await world.fault(me, { status: 500 })
  user.loadMissing()
  await isAsked(2)
  await letGo()
  // The held answer is enough to tell that 6 are gone.
  expect(await result).toMatchObject({ code: 0, success: true })
  user.dispose()
})
