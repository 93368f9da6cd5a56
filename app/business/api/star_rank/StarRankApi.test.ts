/*
 * Plays through a ranking period in the sandbox: the lists are paged, then a star is given points
 * by energy and by games, and the sums are compared with what the server shows afterwards. The
 * world is reset in full before each test, since points and energy spent in one would upset the
 * next. The last test feeds odd answers to the reader of given points.
 */
import { beforeEach, expect, test } from 'vitest'
import { logIn, world } from '#sandbox/testing.ts'
import { UserRequest } from '../user/UserRequest.ts'
import { StarRankApi } from './StarRankApi.ts'

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

/**
 * Stage 1 is the running period. Its last star is the one with the fewest points, as the stars
 * come sorted downwards.
 */
const runningPeriod = async () => {
  const period = (await StarRankApi.starRankList(1, 10)).data?.data?.find(({ stage }) => stage === 1)
  return { id: Number(period?.id), star: Number(period?.stars?.at(-1)?.id) }
}

test('the periods page on to their end', async () => {
  const first = (await StarRankApi.starRankList(1, 10)).data
  const second = (await StarRankApi.starRankList(2, 10)).data
  const periods = [...(first?.data ?? []), ...(second?.data ?? [])]
  // The count covers all periods, not just those on the page, and the set would fall short of it
  // if a period were repeated or left out.
  expect(new Set(periods.map(({ id }) => id)).size).toBe(first?.count)
  expect(new Set(periods.map(({ stage }) => stage))).toEqual(new Set([0, 1, 2]))
  expect((await StarRankApi.starRankList(3, 10)).data?.data).toEqual([])

  for (const { stage, stars, startAt, endAt } of periods) {
    const now = Date.now()
    // Stage 0 has yet to begin and gives [true, true], stage 1 is running with [false, true], and
    // stage 2 is over with [false, false].
    const times = [now < Date.parse(`${startAt}`), now < Date.parse(`${endAt}`)]
    expect(times).toEqual([stage === 0, stage !== 2])
    const points = stars?.map((star) => Number(star.points)) ?? []
    expect(points).toHaveLength(6)
    expect(points).toEqual(points.toSorted((one, other) => other - one))
  }
})

test('energy, a card and a game give a star points, each at its price', async () => {
  const { id, star } = await runningPeriod()
  const pointsOf = async () => {
    const stars = (await StarRankApi.starRankDetail(id)).data?.stars
    return Number(stars?.find((each) => each.id === star)?.points)
  }
  const energy = async () => Number((await UserRequest.userInfo()).data?.balanceInfo?.[0]?.balance)
  const [before, balance] = [await pointsOf(), await energy()]
  expect((await StarRankApi.starRankUserTop(id, star)).data).toMatchObject({
    myContribution: null,
    myRank: 0,
  })

  const offer = (await StarRankApi.starRankExchangeRules()).data?.list?.[1]
  const price = Number(offer?.energyNum)
  // Nothing was given before, so the points just given and the total are both 520.
  expect((await StarRankApi.starRankPointEnergy(star, 0, 520)).data).toEqual([520, 520])
  expect(await energy()).toBe(balance - price)
  // Here the energy is named and the points are 0, the reverse of the call above; it spends all
  // that is left.
  expect((await StarRankApi.starRankPointEnergy(star, balance - price, 0)).success).toBe(true)
  expect(await energy()).toBe(0)
  expect((await StarRankApi.starRankPointEnergy(star, 0, 66)).code).toBe(100001)
  // The balance is 0 by now, yet star 99 gives 100002 and not 100001: the unknown star is noticed
  // before the missing energy.
  expect((await StarRankApi.starRankPointEnergy(99, 0, 66)).code).toBe(100002)

  // Only the best game of the day counts.
  const points = async (score: string) =>
    (await StarRankApi.starRankPointGame(`${star}`, 'qa', score)).data?.[0]
  // 80 counts in full, 50 doesn't beat it and adds 0, and 100 adds only the 20 by which it is
  // better.
  expect([await points('80'), await points('50'), await points('100')]).toEqual([80, 0, 20])

  // The whole balance became points one to one, and the games added 80 + 0 + 20 = 100.
  const given = balance + 100
  expect(await pointsOf()).toBe(before + given)
  expect((await StarRankApi.starRankPickMe(id)).data).toMatchObject({
    stars: [{ points: given }],
    total: given,
  })
  const top = (await StarRankApi.starRankUserTop(id, star)).data
  expect(top).toMatchObject({ myContribution: { points: given }, cardNumber: 0 })
  expect(top?.myRank).toBeGreaterThan(1)
  expect(top?.games?.find(({ type }) => type === 'qa')?.points).toBe(100)
  const pages = await Promise.all(top?.games?.map(({ link }) => fetch(`${link}`)) ?? [])
  expect(pages.map(({ status }) => status)).toEqual([200, 200])
  // With a cardNumber of 0 there is no card to exchange.
  expect((await StarRankApi.starRankCardExchangePoint(star, 66, 'tingcard')).code).toBe(100004)
})

// A total that is missing or null gives zeros, while '500' as a string is no integer and makes the
// whole answer unreadable, so data is null.
test.each([
  [{ points: 120 }, [0, 0]],
  [{ points: 120, total_points: null }, [0, 0]],
  [{ points: 120, total_points: '500' }, null],
])('an exchange answered with %j gives %j', async (data, pair) => {
  await world.fault('/api/v2/a/pick/exchange_points_energy', { data })
  expect((await StarRankApi.starRankPointEnergy(1, 0, 120)).data).toEqual(pair)
})
