/*
 * Serves the web games of the ranking, sells props for them and keeps the power that playing uses
 * up. Power is not stored as a number: each fan has, for each game, an ascending list of the times
 * at which spent units return, and what is left is the maximum less the length of that list.
 * Spending appends times, buying removes the latest ones, and times that have passed are filtered
 * out on reading, so no timer is needed.
 */
import { readFile } from 'node:fs/promises'
import { extname } from 'node:path'
import { formOf, ok, refuse } from '../answer.ts'
import { now } from '../catalog/time.ts'
import type { Area } from '../World.ts'

const props = [
  { id: 1, name: '星星网兜', unlock_money: 30, unlock_type: 'energy' },
  { id: 2, name: '慢慢落伞', unlock_money: 50, unlock_type: 'energy' },
  { id: 3, name: '双倍星光', unlock_money: 2, unlock_type: 'coin' },
] as const

const maxPower = 5
const secondsPerPower = 10 * 60
const powerPrice = { unlock_money: 10, unlock_type: 'energy' } as const
const revivePrice = { unlock_money: 1, unlock_type: 'coin' } as const

/**
 * The closing slash matters: without it, new URL would put the file name in place of the folder
 * instead of inside it.
 */
const pages = new URL('../games/', import.meta.url)
const pageTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css',
  '.js': 'text/javascript; charset=utf-8',
}

const newProps = () => new Set<string>()
/** For each game the times at which spent power is back. */
const newPower = () => new Map<string, number[]>()

/** The web games of the ranking, what they sell, and the power that playing takes. */
export const starTeam: Area = (server, world) => {
  // With 1600 and 2200 still to come, num is 3 and reset_time is 1600. With nothing spent,
  // reset_time is 0.
  const powerJson = (game: string, spent: readonly number[]) => ({
    game,
    max_power: maxPower,
    num: maxPower - spent.length,
    reset_second: secondsPerPower,
    reset_time: spent[0] ?? 0,
    ...powerPrice,
  })

  // The pattern lets through lower-case letters around a single dot, so a name cannot contain a
  // slash and lead out of the games folder. A file that cannot be read answers 404.
  server.get('/games/:file{[a-z]+\\.[a-z]+}', async (c) => {
    const file = c.req.param('file')
    const page = await readFile(new URL(file, pages), 'utf8').catch(() => null)
    return page === null ? c.body(null, 404) : c.body(page, 200, { 'content-type': pageTypes[extname(file)] })
  })

  server.get('/api/v1/a/game/prop', (c) => {
    const game = c.req.query('game') ?? ''
    const owned = world.fan(c).state(newProps)
    return ok(
      c,
      props.map((prop) => ({ game, ...prop, is_have: owned.has(`${game}-${prop.id}`) })),
    )
  })

  server.post('/api/v1/a/game/buy_prop', async (c) => {
    const { game, prop_id } = await formOf(c)
    const prop = props.find(({ id }) => String(id) === prop_id)
    if (!prop) return refuse(c, 100002, '没有找到这个道具')
    const fan = world.fan(c)
    const owned = fan.state(newProps)
    // The game is part of the key, so a prop bought for one game is not owned in another.
    const key = `${game}-${prop.id}`
    // For a prop that is already owned, pay is not reached, so a repeated request succeeds without
    // a second charge.
    if (!owned.has(key) && !fan.pay(prop.unlock_type, prop.unlock_money)) return refuse(c, 801, '余额不足')
    owned.add(key)
    return ok(c, { game, ...prop, is_have: true })
  })

  /** What is still growing, the next first. */
  const spentOf = (powers: Map<string, number[]>, game: string) =>
    (powers.get(game) ?? []).filter((back) => back > now())

  server.get('/api/v1/a/game/power', (c) => {
    const game = c.req.query('game') ?? ''
    return ok(c, powerJson(game, spentOf(world.fan(c).state(newPower), game)))
  })

  server.post('/api/v1/a/game/power', async (c) => {
    const { game, num } = await formOf(c)
    const powers = world.fan(c).state(newPower)
    // This is a new array made by filter, so the pushes below change nothing stored until
    // powers.set.
    const spent = spentOf(powers, game)
    const count = Number(num)
    // Written as a negation so that NaN, from a missing or unreadable num, is refused too.
    if (!(count > 0) || spent.length + count > maxPower) return refuse(c, 100001, '体力不足，休息一会儿吧')
    // Units return one after another, not together: two spent at 1000 return at 1600 and 2200, and
    // a third spent at 1300 returns at 2800.
    for (let i = 0; i < count; i++) spent.push((spent.at(-1) ?? now()) + secondsPerPower)
    powers.set(game, spent)
    return ok(c, powerJson(game, spent))
  })

  server.post('/api/v1/a/game/buy_power', async (c) => {
    const { game, num } = await formOf(c)
    const fan = world.fan(c)
    const powers = fan.state(newPower)
    const spent = spentOf(powers, game)
    const count = Number(num)
    if (!(count > 0) || count > spent.length) return refuse(c, 100003, '体力已经满了')
    if (!fan.pay(powerPrice.unlock_type, powerPrice.unlock_money * count)) return refuse(c, 801, '能量不足')
    // The latest times are removed, so the next unit still returns when it would have: 1600, 2200,
    // 2800 less one leaves 1600, 2200. A count of 0 must not get this far, because slice(0, -0) is
    // empty and would refill everything.
    powers.set(game, spent.slice(0, -count))
    return ok(c, powerJson(game, powers.get(game) ?? []))
  })

  server.get('/api/v1/a/spend_money', (c) => ok(c, { source: c.req.query('source') ?? '', ...revivePrice }))

  server.post('/api/v1/a/spend_money', async (c) => {
    const { source } = await formOf(c)
    if (!world.fan(c).pay(revivePrice.unlock_type, revivePrice.unlock_money)) {
      return refuse(c, 801, '澄悦币不足')
    }
    return ok(c, { source, ...revivePrice })
  })
}
