/*
 * Opens blind boxes for a fan and lists the toys won. boxesOf holds the draws left today and
 * toysOf the count of each toy; a draw takes from the first, and from the fan's energy if it is
 * paid, then adds to the second.
 */
import { formOf, ok, refuse } from '../answer.ts'
import { fans } from '../catalog/fans.ts'
import { hasPast } from '../catalog/newcomer.ts'
import { day, now } from '../catalog/time.ts'
import { firstToys, type Toy, toySeries, toys } from '../catalog/toys.ts'
import type { Area, Fan } from '../World.ts'

const price = 20
const paidPerDay = 3

const newDay = () => ({ day: '', free: 1, paid: paidPerDay })
const noToys = () => new Map<number, number>()
/**
 * Toy ids count from 1: [2, 0, 1] means toy 1 twice, toy 2 not at all and toy 3 once.
 */
const someToys = () => new Map(firstToys.map((count, index) => [index + 1, count]))

/** How many a fan has of each toy, by its id. */
export const toysOf = (fan: Fan) => fan.state(hasPast(fan) ? someToys : noToys)

/** The boxes that a fan may still open today. */
function boxesOf(fan: Fan) {
  const today = fan.state(newDay)
  // The empty day of a new state matches no date, so the first call fills it in as well. Unused
  // draws don't carry over.
  if (today.day !== day(now())) Object.assign(today, newDay(), { day: day(now()) })
  return today
}

/** A hundred boxes, as full as the chances say. */
const boxes = toys.flatMap((toy) => Array<Toy>(toy.chance).fill(toy))

/**
 * The numbers are positions in toys, and every third fan is named: the entry at index 2 takes
 * fans[6]. Fewer than 16 fans or 12 toys would make loading this module fail.
 */
const news = [4, 9, 1, 6, 11, 2].map(
  (toy, index) => `恭喜 ${fans[index * 3].nickname} 抽到「${toys[toy].json.name}」`,
)

/** Blind boxes, and the toys that came out of them. */
export const lottery: Area = (server, world) => {
  server.get('/api/v1/a/lottery/info', (c) => {
    const fan = world.fan(c)
    const { free, paid } = boxesOf(fan)
    return ok(c, {
      pool: toys.map(({ chance, series, json }) => ({
        Name: json.name,
        quality: series === 0 ? '普通' : '稀有',
        prob: `${chance}%`,
      })),
      free_remain: free,
      charge_remain: paid,
      coin_type: 'energy',
      balance: fan.energy,
      price,
      shuffling_list: news,
    })
  })

  server.get('/api/v1/a/lottery/free', (c) => ok(c, { free_remain: boxesOf(world.fan(c)).free }))

  server.post('/api/v1/a/lottery/status_draw', (c) => ok(c, { status: world.fan(c).isAccount ? 1 : 2 }))

  server.post('/api/v1/a/lottery/draw', async (c) => {
    const fan = world.fan(c)
    const today = boxesOf(fan)
    if ((await formOf(c)).method === '0') {
      if (today.free === 0) return refuse(c, 100003, '今天的免费机会用完了')
      today.free--
    } else {
      if (today.paid === 0) return refuse(c, 100001, '今日购买次数已达上限')
      // The daily limit is tested before paying, so a refused fan loses no energy.
      if (!fan.pay('energy', price)) return refuse(c, 801, '澄悦能量不足')
      today.paid--
    }
    // A toy with chance 15 fills 15 of the hundred boxes. Drawing removes none, so the odds stay
    // the same.
    const { json } = boxes[Math.floor(Math.random() * boxes.length)]
    const owned = toysOf(fan)
    owned.set(json.id, (owned.get(json.id) ?? 0) + 1)
    return ok(c, json)
  })

  server.get('/api/v1/a/toy/list', (c) => {
    const owned = toysOf(world.fan(c))
    return ok(
      c,
      toySeries.map(({ name, toys: list }) => ({
        name,
        toys: list.map(({ json }) => ({ ...json, count: owned.get(json.id) ?? 0 })),
      })),
    )
  })
}
