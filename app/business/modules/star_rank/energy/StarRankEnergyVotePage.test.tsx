/*
 * Pays for votes with energy in the sandbox and checks what the fan sees, what the server is asked
 * for and what is reported. Each test starts on the vote page of one star with a known balance of
 * 1280. From there it goes through a fixed offer, the whole balance, an unknown balance, an offer
 * that is too dear and amounts typed by hand. The failures at the end cover a lost payment answer
 * and offers that did not load.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { StarRankInfo } from '#business/bean/star_rank/StarRankInfo.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { rootNavigator, serviceLocator } from '#platform'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { told } from '#sandbox/told.ts'

const exchange = '/api/v2/a/pick/exchange_points_energy'
const star = new StarRankInfo({ id: 1, name: '澜澜', pickId: 12 })
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const agree = button('立即打榜')
const dialog = page.getByRole('dialog')
/** On a busy machine the thanks may be gone when the click has answered. */
const agreeAndHear = (thanks: string) =>
  Promise.all([expect.element(page.getByText(thanks)).toBeInTheDocument(), agree.click()])
/**
 * The payments asked for so far. The body is form data, so every value comes back as text.
 */
const paid = async () =>
  (await world.requests(exchange)).map(({ body }) => Object.fromEntries(new URLSearchParams(body)))

beforeEach(async () => {
  await world.reset({ all: true })
  await openPage('/star_rank/vote', { data: star })
  const user = serviceLocator.get(UserModel)
  await user.refreshUserInfo()
  // The sums below rest on this number, so a changed sandbox fails here and not in some later
  // step.
  expect(user.energy).toBe(1280)
  await expect.element(button(/^告白/)).toBeVisible()
  // Emptied after the page has opened, so that traffic from the opening is not mixed with what a
  // test causes.
  host.traffic.length = 0
})

test('an offer is paid once, and what is left shows', async () => {
  await button(/^告白/).click()
  await expect.element(dialog).toHaveTextContent('消耗 520 澄悦能量换 520 积分 为澜澜 打榜?')
  await agreeAndHear('+520积分')
  await expect.element(button(/760/).first()).toBeVisible()
  // An offer is sent by its points, with energy "0". 1280 less 520 leaves the 760 seen above.
  expect(await paid()).toEqual([{ star_id: '1', energy: '0', points: '520' }])
  expect(reported('lumaroo_energy_score')).toEqual([
    { action: 2, star_name: '澜澜', score: 0, energy: '520' },
    { action: 3, star_name: '澜澜', score: 0, energy: '520' },
  ])
})

test('all there is goes out as energy, and the server sets the points', async () => {
  await button('一键换全部').click()
  await expect.element(dialog).toHaveTextContent('消耗 全部澄悦能量换 1280 积分')
  await agreeAndHear('+1280积分')
  // The other way round than for an offer: the energy is named, and points "0" leave their number
  // to the server.
  expect(await paid()).toEqual([{ star_id: '1', energy: '1280', points: '0' }])
  await expect.element(page.getByText('当前剩余0澄悦能量')).toBeVisible()
  // Waits until no dialog lies on top any more, so that the next tap reaches the page.
  await vi.waitFor(() => expect(rootNavigator.drawn.at(-1)?.kind).toBe('page'))
  await button('一键换全部').click()
  await expect.element(dialog).toHaveTextContent('口袋空空,前往任务中心获取?')
})

test('nobody is told that they have nothing while that is not known', async () => {
  // Just one request fails. The balance is then unknown and shown as dashes, and the next attempt
  // can learn it.
  await world.fault('/api/v1/a/me', { status: 500, times: 1 })
  await serviceLocator.get(UserModel).purse('energy').load()
  await expect.element(page.getByText('当前剩余–澄悦能量，可换–积分')).toBeVisible()
  await button('一键换全部').click()
  // The tap gets the balance first: the dialog names 1280 and does not send the fan off as having
  // nothing.
  await expect.element(dialog).toHaveTextContent('消耗 全部澄悦能量换 1280 积分')
})

test('too dear an offer leads to the tasks, and nothing is asked for', async () => {
  await button(/^8.9折/).click()
  await agree.click()
  // 1780 is more than the 1280 there are, so agreeing leads to a second dialog instead of a
  // payment.
  await expect.element(dialog).toHaveTextContent('兑换需要 1780 澄悦能量')
  await button('立即前往').click()
  await vi.waitFor(() => expect(reported('lumaroo_tasklist')).toMatchObject([{ action: 1, source: 6 }]))
  expect(await paid()).toEqual([])
  const about = { star_name: '澜澜', score: 0, energy: '1780' }
  // Both dialogs report twice, with action 1 and then 2; `pop_type` tells the first dialog from
  // the second.
  expect(reported('lumaroo_energy_score_popup')).toEqual([
    { action: 1, ...about, pop_type: 1 },
    { action: 2, ...about, pop_type: 1 },
    { action: 1, ...about, pop_type: 2 },
    { action: 2, ...about, pop_type: 2 },
  ])
})

// The text typed, the price shown for it and the message on voting. The price is shown even for
// amounts that are refused afterwards.
test.each([
  ['', 0, '积分不能为0'],
  ['-5', -5, '积分不能为0'],
  ['100000', 69_000, '每次最多兑换99999奥'],
])('an own amount of "%s" buys nothing', async (text, price, answer) => {
  await button('自定义').click()
  const field = page.getByRole('textbox')
  // What was typed before must not count once the field is empty.
  await field.fill('5')
  // For the first row this empties the field again, and the price must fall back to 0.
  await field.fill(text)
  await expect.element(page.getByText(`消耗${price}澄悦能量`)).toBeVisible()
  await dialog.getByRole('button', { name: '打榜' }).click()
  await told(answer)
  expect(await paid()).toEqual([])
})

test('an own amount is paid without another question; a lost answer is told, and the balance read again', async () => {
  await world.fault(exchange, { status: 500 })
  // Requests for the user made during the setup must not count, or the wait below for a new one
  // would prove nothing.
  await world.reset()
  await button('自定义').click()
  await page.getByRole('textbox').fill('70')
  // The bare element is clicked twice in a row without waiting, as two quick taps would be. The
  // first closes the dialog and the second finds it closed, so one payment goes out.
  const vote = dialog.getByRole('button', { name: '打榜' }).element() as HTMLElement
  vote.click()
  vote.click()
  // The balance is read again after the failure, since a lost answer does not tell whether the
  // energy was spent.
  await vi.waitFor(async () => expect(await world.requests('/api/v1/a/me')).not.toEqual([]))
  await expect.element(page.getByText(/网络|服务器/)).toBeVisible()
  expect(await paid()).toEqual([{ star_id: '1', energy: '0', points: '70' }])
})

test('offers that could not be had are asked for again', async () => {
  await world.fault('/api/v2/pick/exchange_rules', { status: 500 })
  await openPage('/star_rank/vote', { data: star })
  const again = button(/请稍后重试/)
  await expect.element(again).toBeVisible()
  // The server must be well again before the tap, as the retry asks at once.
  await world.clearFaults()
  await again.click()
  await expect.element(button(/^告白/)).toBeVisible()
})
