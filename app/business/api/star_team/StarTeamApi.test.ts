/*
 * Follows one game through its purchases in the sandbox: a prop, power and a paid revival. Each
 * step builds on the state that the one before it left.
 */
import { beforeEach, expect, test } from 'vitest'
import { StarTeamCostMoney } from '#business/bean/star_team/StarTeamCostMoney.ts'
import { logIn, world } from '#sandbox/testing.ts'
import { StarTeamApi } from './StarTeamApi.ts'

beforeEach(() => logIn())

test('a game sells props, uses up power and lets the fan pay for going on', async () => {
  const prop = (await StarTeamApi.propInfo('qa')).data?.[1]
  expect(prop?.isHave).toBe(false)
  expect((await StarTeamApi.buyProp('qa', Number(prop?.id))).data?.isHave).toBe(true)
  const owned = async (game: string) =>
    (await StarTeamApi.propInfo(game)).data?.filter(({ isHave }) => isHave).map(({ id }) => id)
  // A prop belongs to the game it was bought for, so the other game still shows none.
  expect([await owned('qa'), await owned('stars')]).toEqual([[prop?.id], []])

  const { maxPower } = (await StarTeamApi.powerInfo('qa')).data ?? {}
  const full = Number(maxPower)
  // One unit is used, so asking for the full amount must fail, and buying one unit fills the power
  // up again.
  expect((await StarTeamApi.costPower('qa')).data?.num).toBe(full - 1)
  expect((await StarTeamApi.costPower('qa', { costNum: full })).success).toBe(false)
  expect((await StarTeamApi.buyPower('qa')).data?.num).toBe(full)

  const price = (await StarTeamApi.preCostToRevive('revive')).data
  expect(await StarTeamApi.costToRevive(price ?? new StarTeamCostMoney())).toMatchObject({
    code: 0,
    data: { source: 'revive', unlockType: 'coin' },
  })
  // The first request to this path asked for the price; the second, at index 1, is the payment.
  expect((await world.requests('/api/v1/a/spend_money'))[1].body).toBe('source=revive')
})
