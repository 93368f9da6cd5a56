import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { StarRankGameDataStore } from '#business/api/star_rank/StarRankGameDataStore.ts'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { LoginType } from '#login'
import { rootNavigator } from '#platform'
import { host, logIn, openPage, reported, world } from '#sandbox/testing.ts'
import { openStarRankVotePage } from './openStarRankVotePage.ts'

const standing = '/api/v2/a/pick/star/user_top'
const exchange = '/api/v2/a/pick/exchange_points_card'
const me = '/api/v1/a/me'
const star = new StarRankInfo({ id: 1, name: '澜澜', pickId: 12 })
const button = (name: string | RegExp) => page.getByRole('button', { name })
const serve = (data: object) => world.fault(standing, { data })
const fans = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ nickname: `粉丝${at + 1}`, points: 100 - at }))

async function open() {
  await openPage('/star_rank/detail', { id: 12 })
  host.traffic.length = 0
  const votes = openStarRankVotePage(star)
  await expect.element(button(/玩游戏赢积分/)).toBeVisible()
  // A page that still glides in takes a click in two places.
  await vi.waitFor(() =>
    expect(document.getAnimations().filter((each) => each instanceof CSSTransition)).toEqual([]),
  )
  return votes
}

beforeEach(async () => {
  await world.reset({ all: true })
})

test.each([
  { count: 1, my_rank: 1, shown: ['粉丝1(我的)'] },
  { count: 3, my_rank: 2, shown: ['粉丝2(我)', '粉丝1', '粉丝3'] },
  { count: 5, my_rank: 5, shown: ['粉丝2', '粉丝1', '粉丝3', '粉丝4', '粉丝5(我)'] },
  {
    count: 12,
    my_rank: 11,
    shown: ['粉丝2', '粉丝1', '粉丝3', ...[4, 5, 6, 7, 8, 9, 10].map((at) => `粉丝${at}`), '粉丝11(我)'],
  },
])(
  'of $count supporters, with the fan at place $my_rank, these show: $shown',
  async ({ count, my_rank, shown }) => {
    await serve({ top: fans(count), my_rank, my_contribution: fans(count)[my_rank - 1] })
    await open()
    await expect.element(page.getByText('澜澜的打榜应援TOP')).toBeVisible()
    const names = page
      .getByText(/^粉丝/)
      .elements()
      .map(({ textContent }) => textContent)
    expect(names).toEqual(shown)
  },
)

test('a card is asked for once and its points are thanked for; the standing follows', async () => {
  await world.fault(exchange, { data: { points: 66, total_points: 300 } })
  const votes = await open()
  await button(/卡”换积分/).click()
  const agree = button('立即打榜')
  await expect.element(agree).toBeVisible()
  await world.reset()
  ;(agree.element() as HTMLElement).click()
  ;(agree.element() as HTMLElement | null)?.click()
  await expect.element(page.getByText('+66积分')).toBeInTheDocument()
  await expect.element(page.getByText('累计为澜澜贡献300积分')).toBeInTheDocument()
  await expect.element(page.getByText('+66积分')).not.toBeInTheDocument()
  expect(votes.isOpen).toBe(true)
  expect(await world.requests(exchange)).toHaveLength(1)
  expect(await world.requests(standing)).toHaveLength(1)
  expect(reported('lumaroo_card_popup')).toMatchObject([
    { action: 1, pop_type: 1 },
    { action: 2, pop_type: 1 },
    { action: 1, pop_type: 4 },
  ])
})

test.each([
  ['no card', { code: 100004 }, /没有挺卡/],
  ['a card given today', { code: 100005 }, /明日再来喔/],
  ['no such fan', { code: 100002 }, '用户不存在'],
  ['a refusal of its own', { code: 7, msg: '今天不行' }, '今天不行'],
  ['a lost answer', { status: 500 }, /./],
])('after %s the fan hears why, and the balance is asked for', async (_, fault, text) => {
  await world.fault(exchange, fault)
  await open()
  await button(/卡”换积分/).click()
  await expect.element(button('立即打榜')).toBeVisible()
  await world.reset()
  await button('立即打榜').click()
  await vi.waitFor(() =>
    expect(
      [...document.querySelectorAll('[popover], [role=dialog]')].map((each) => each.textContent).join(),
    ).toMatch(text),
  )
  await vi.waitFor(async () => expect(await world.requests(me)).not.toEqual([]))
})

test('the next fan sees cards of their own, or none', async () => {
  await logIn()
  await serve({ card_number: 2 })
  await open()
  await world.clearFaults()
  const letGo = await world.hold(standing, { data: { card_number: 1 } })
  await logIn(LoginType.weChat)
  const vote = button(/卡”换积分/)
  await expect.element(vote).not.toBeInTheDocument()
  await letGo()
  await vote.click()
  await expect.element(page.getByText('当前剩余1张')).toBeVisible()
})

test('a game is played for this star, and its points are there afterwards', async () => {
  await open()
  await button(/玩游戏赢积分/).click()
  await button('游戏1:接住星星').click()
  expect({ ...StarRankGameDataStore }).toMatchObject({
    type: 'stars',
    starid: 1,
    starName: '澜澜',
    hightScore: 0,
  })
  await vi.waitFor(() => expect(document.querySelector('iframe')).not.toBeNull())
  const { StarRankApi } = await import('#business/api/star_rank/StarRankApi.ts')
  await StarRankApi.starRankPointGame('1', 'stars', '230')
  await world.reset()
  rootNavigator.back()
  for (const path of [standing, me]) {
    await vi.waitFor(async () => expect(await world.requests(path)).toHaveLength(1))
  }
  await button(/玩游戏赢积分/).click()
  await expect.element(page.getByText('今日已为澜澜贡献230分')).toBeVisible()
  await button('关闭').click()
  const about = { pkname: '12', starname: '澜澜' }
  expect(reported('lumaroo_game_pick_popup')).toEqual([
    { action: 1, ...about, gamename: '' },
    { action: 2, ...about, gamename: '接住星星' },
    { action: 1, ...about, gamename: '' },
    { action: 2, ...about, gamename: '' },
  ])
})
