/*
 * Runs the ranking pages in a real browser against the sandbox server, whose answers are replaced
 * per test with `world.fault`. Time is set through `ServerClock`, so that a period can begin or
 * end within a test. The cases follow a period from the way it is chosen, through its reloads at
 * the start and the end, to the figures in its rows and the reports sent by its buttons. Each test
 * begins from a reset world and the present time, as `beforeEach` sets them.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { rootNavigator } from '#platform'
import { isOn } from '#sandbox/isOn.ts'
import { host, openPage, reported, world } from '#sandbox/testing.ts'
import { ServerClock } from '#system/utils/ServerClock.ts'

const path = '/api/v2/pick/detail'
const start = '2030-05-01 20:00:00'
const end = '2030-05-02 20:00:00'
const name = '灯塔周'
/**
 * The fields given come last and so override the defaults. The target of 1000 points is what the
 * percentages below are reckoned from.
 */
const answer = (period: object) => ({ data: { id: 7, name, points: 1000, ...period } })
const serve = (period: object) => world.fault(path, answer(period))
/**
 * With "T" for the space the text is an ISO date and time, read in local time. The clock counts in
 * seconds, hence the division; negative `seconds` set it before that moment.
 */
const setClock = (time: string, seconds: number) =>
  ServerClock.set(new Date(time.replace(' ', 'T')).getTime() / 1000 + seconds)
/**
 * The ids that the detail requests carried, in order, as text from the query.
 */
const asked = async () => (await world.requests(path)).map(({ query }) => Object.fromEntries(query).id)

beforeEach(async () => {
  await world.reset({ all: true })
  host.traffic.length = 0
  ServerClock.set(Date.now() / 1000)
})

// 12 and "12" name the period themselves. "abc", 0 and no id at all come down to null, and the
// model then finds the running period in the list, which is 12 here.
test.each([{ id: 12 }, { id: '12' }, { id: 'abc' }, { id: 0 }, {}])(
  'opened with %o, it shows period 12',
  async (params) => {
    await openPage('/star_rank/detail', params)
    await expect.element(page.getByText('打榜进行中')).toBeVisible()
    // A single entry also shows that the period was asked for just once.
    expect(await asked()).toEqual(['12'])
  },
)

test('a dead network is not taken for a time without periods', async () => {
  const list = '/api/v2/pick/lists'
  await world.fault(list, { status: 500 })
  await openPage('/star_team/main')
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  // This answer succeeds but holds only a finished period, so none is running, and the text for
  // that takes the place of the retry button.
  await world.fault(list, { data: { data: [{ id: 1, stage: 2 }] } })
  await retry.click()
  await expect.element(page.getByText('活动即将开始，敬请期待哟！')).toBeVisible()
})

test('at its start and at its end a period is loaded anew, one request at a time, and stays on screen', async () => {
  const coming = { stage: 0, start_at: start, end_at: end }
  // 93,839 seconds are 1 day, 2 hours, 3 minutes and 59 seconds. The clock may move on before the
  // page is read, so the pattern below leaves the seconds open.
  setClock(start, -93_839)
  await serve(coming)
  await openPage('/star_rank/detail', { id: 7 })
  await expect.element(page.getByText(/距开始还有 1天 2时 3分 \d+秒/)).toBeVisible()

  // The server is late: it says "to come" for a while, and takes seconds for it.
  const letGo = await world.hold(path, answer(coming))
  // Set up after the first load, so that it counts just the reloads.
  const load = vi.spyOn(StarRankApi, 'starRankDetail')
  const passSeconds = () => {
    // The first tick starts a load; the next ones come while it is under way and must not start
    // another.
    for (let second = 0; second < 3; second++) ServerClock.ticks.notifyListeners()
  }
  setClock(start, 1)
  passSeconds()
  expect(load).toHaveBeenCalledOnce()
  // The old period stays on screen during the reload, with its countdown resting at zero instead
  // of going below it.
  await expect.element(page.getByText('距开始还有 0天 0时 0分 0秒')).toBeVisible()
  await expect.element(page.getByText('规则')).toBeVisible()
  await letGo()

  // The held answer still said stage 0 although the start had passed, so the model keeps asking on
  // later ticks until it gets this one.
  await serve({ ...coming, stage: 1 })
  await expect.element(page.getByText(/距结束还有 0天 23时 59分/)).toBeVisible()
  await serve({ ...coming, stage: 2 })
  setClock(end, 1)
  await expect.element(page.getByText('打榜已结束').first()).toBeVisible()
  // Forgets the reloads so far: once the period is over, further ticks must bring none.
  load.mockClear()
  passSeconds()
  expect(load).not.toHaveBeenCalled()
})

test('a star’s row tells the place, the points and their share of the target', async () => {
  const star = (id: number, points: number) => ({ id, name: `星${id}`, points })
  // Against 1000 points, 1500 is 150%, 123 is 12.3% and rounds to 12, 15 is 1.5% and rounds to 2,
  // and 5 is 0.5%, which is under one and keeps two decimals.
  await serve({ stage: 2, stars: [1500, 123, 15, 5].map((points, at) => star(at + 1, points)) })
  await openPage('/star_rank/detail', { id: 7 })
  await expect.element(page.getByText('星4')).toBeVisible()
  for (const [place, text] of ['No.1', 'No.2', 'No.3', '4'].map(
    (place, at) =>
      [
        place,
        ['1500积分 | 已达成150%', '123积分 | 已达成12%', '15积分 | 已达成2%', '5积分 | 已达成0.50%'][at],
      ] as const,
  )) {
    // Without `exact`, "4" would also be found in 星4.
    await expect.element(page.getByText(place, { exact: true })).toBeVisible()
    await expect.element(page.getByText(text)).toBeVisible()
  }
  expect(page.getByRole('button', { name: '打榜', exact: true }).elements()).toHaveLength(4)
  // Stage 2 is over, so voting is closed in every row.
  for (const button of page.getByRole('button', { name: '打榜', exact: true }).elements()) {
    expect(button).toBeDisabled()
  }
})

test('on a small screen the fan’s points can be closed, however many stars have some', async () => {
  await page.viewport(375, 667)
  // Puts the usual size back even if the test fails, as later tests share the browser page.
  onTestFinished(() => page.viewport(390, 844))
  await serve({ stage: 1, top: [{ nickname: '灯塔值班员', points: 12_345 }] })
  const stars = Array.from({ length: 24 }, (_, at) => ({ name: `星${at + 1}`, points: 10 }))
  await world.fault('/api/v2/a/pick/me', { data: { total: 240, stars } })
  await openPage('/star_rank/detail', { id: 7 })
  await page.getByRole('button', { name: '我的积分贡献' }).click()
  await expect.element(page.getByText('24.星24')).toBeInTheDocument()
  const close = page.getByRole('button', { name: '关闭' }).element()
  // The lower edge of the button must lie within the screen height of 667, though 24 rows stand in
  // the dialog.
  expect(close.getBoundingClientRect().bottom).toBeLessThan(667)
})

test('each way on from a period sends its row', async () => {
  await serve({
    stage: 1,
    end_at: end,
    welfare_details: `${world.address}/welfare.webp`,
    stars: [{ id: 1, name: '澜澜', pick_id: 7, points: 5 }],
    top: [{ nickname: '灯塔值班员', points: 12_345 }],
  })
  const opened = await openPage('/star_rank/detail', { id: 7 })
  // The match is exact because 打榜 is also part of 去打榜.
  const tap = (label: string) => page.getByRole('button', { name: label, exact: true }).click()
  await tap('规则')
  await expect.element(page.getByText('活动规则')).toBeVisible()
  rootNavigator.pop()
  await tap('福利详情')
  expect(rootNavigator.top?.name).toBe('/chat/chat_page/chat_image_preview')
  rootNavigator.pop()
  await tap('我的积分贡献')
  await expect.element(page.getByText('我的本期活动总贡献')).toBeVisible()
  rootNavigator.pop()
  await tap('去打榜')
  await tap('打榜')
  rootNavigator.pop()
  await tap('查看往期')
  expect(opened.isOpen).toBe(false)
  const about = { pkname: name, classify: 1, starname: '' }
  // In the order of the taps. `classify` is the stage, 1 here, but the vote from a star's row is
  // sent without it and arrives as 0, with the star's name in its place.
  expect(reported('lumaroo_pk_detail')).toEqual([
    { action: 1, ...about },
    { action: 4, ...about },
    { action: 6, ...about },
    { action: 7, ...about },
    { action: 2, pkname: name, classify: 0, starname: '澜澜' },
    { action: 5, ...about },
  ])
  await isOn('/home')
})
