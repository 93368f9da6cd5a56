import { beforeEach, expect, test } from 'vitest'
import { LoginType } from '#login'
import { logIn, world } from '#sandbox/testing.ts'
import { LotteryRequest } from '../lottery/LotteryRequest.ts'
import { ToyRequest } from '../lottery/ToyRequest.ts'
import { StarRankApi } from '../star_rank/StarRankApi.ts'
import { UserRequest } from '../user/UserRequest.ts'
import { WelfareRequest } from './WelfareRequest.ts'

beforeEach(async () => {
  await world.reset({ all: true })
  await logIn()
})

const energy = async () => Number((await UserRequest.userInfo()).data?.balanceInfo?.[0]?.balance)
const toys = async () => (await ToyRequest.list()).data?.flatMap((series) => series.toys ?? []) ?? []

test('a blind box holds a toy that then counts, the first of the day for nothing', async () => {
  const before = await toys()
  const info = (await LotteryRequest.info()).data
  expect(info).toMatchObject({ freeRemain: 1, balance: await energy() })
  expect(info?.shufflingList?.length).toBeGreaterThan(0)
  expect((await LotteryRequest.statusDraw()).data?.status).toBe(1)

  const drawn = [(await LotteryRequest.draw(0)).data, (await LotteryRequest.draw(1)).data]
  expect((await LotteryRequest.freeNum()).data?.freeRemain).toBe(0)
  expect(await energy()).toBe(Number(info?.balance) - Number(info?.price))
  for (const toy of await toys()) {
    const had = before.find(({ id }) => id === toy.id)?.count
    expect(toy.count).toBe(Number(had) + drawn.filter((each) => each?.id === toy.id).length)
  }

  let last = 0
  for (let boxes = 1; last === 0 && boxes < 20; boxes++) last = Number((await LotteryRequest.draw(1)).code)
  expect(last).toBe(100001)

  await logIn(LoginType.device)
  expect((await LotteryRequest.statusDraw()).data?.status).toBe(2)
})

test('toys become rewards: energy, things with a gift code, and support cards for a vote', async () => {
  const list = (await WelfareRequest.list()).data?.list ?? []
  const named = (type: number) => list.find((item) => item.type === type && item.dOk === 1)
  const [power, cards, thing] = [named(1), named(2), named(3)]
  expect(cards).toMatchObject({ tag: 'tingcard' })
  const inventory = await toys()
  expect(cards?.welfareTerms?.map(({ tId, currentNum }) => [tId, currentNum])).toEqual(
    inventory.map(({ id, count }) => [id, count]),
  )

  const before = await energy()
  const gained = (await WelfareRequest.exchange(Number(power?.id))).data
  expect(gained?.balanceInfo?.balance).toBe(before + Number(gained?.welfare?.tagNum))
  expect(await energy()).toBe(gained?.balanceInfo?.balance)

  const bought = (await WelfareRequest.exchange(Number(thing?.id))).data
  const { qq, list: owned } = (await WelfareRequest.myWelfareList()).data ?? {}
  expect(owned?.[0]).toMatchObject({ name: bought?.welfare?.name, cdk: bought?.cdk })
  expect(qq).toBe(bought?.qq)
  expect((await WelfareRequest.myWelfareList({ page: 3 })).data?.list).toEqual([])

  expect((await WelfareRequest.exchangeCard(Number(cards?.id), 1, 9)).code).toBe(2003)
  expect((await WelfareRequest.exchangeCard(Number(cards?.id), 1, 1)).code).toBe(0)
  expect((await StarRankApi.starRankCardExchangePoint(2, 66, 'tingcard')).data?.[0]).toBe(66)
  expect((await StarRankApi.starRankCardExchangePoint(2, 66, 'tingcard')).code).toBe(100005)

  const soldOut = list.find(({ num, doNum, status }) => status === 1 && num === doNum)
  expect((await WelfareRequest.exchange(Number(soldOut?.id))).code).toBe(2001)
})

test('a gift code is good once', async () => {
  const redeem = async (code: string) => (await WelfareRequest.exchangeByCode(code)).code
  expect([await redeem('WANANGANGWAN'), await redeem('WANANGANGWAN'), await redeem('toString')]).toEqual([
    0, 2004, 100001,
  ])
})
