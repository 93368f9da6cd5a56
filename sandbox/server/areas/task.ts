/*
 * Lets fans earn energy and coins by opening bubbles that refill with time and by claiming rewards
 * for tasks, and changes coins into energy. Bubbles are kept per fan as ready times that are
 * compared with the clock, so nothing has to run in the background. Claims are counters whose key
 * decides whether they start again each day. The routes that change something check the request
 * first and touch balances last.
 */
import { formOf, ok, refuse, refuseGuest } from '../answer.ts'
import { exchangeRates, type Task, tasks } from '../catalog/tasks.ts'
import { day, now } from '../catalog/time.ts'
import type { Area } from '../World.ts'

const energyPerBubble = 8
const secondsToGrow = 30 * 60

/** For each of the five bubbles the time when it is ready. */
const newBubbles = () => [0, 0, 0, now() + 90, now() + 15 * 60]
/**
 * claimed counts the rewards taken, doubled how many of them were paid a second time, so doubled
 * never passes claimed. A daily task gets a new key on a new day and so starts at 0 without a
 * reset.
 */
const newClaims = () => new Map<string, { claimed: number; doubled: number }>()

/** What is done every day can be claimed every day. */
const claimKey = ({ json, friends }: Task) =>
  json.type === 1 || friends !== null ? `${json.task_id}` : `${json.task_id} on ${day(now())}`

/**
 * A new fan sees 3 bubbles ready and 2 growing, the next one 90 seconds away. The case where none
 * is growing needs its own 0, since Math.min of nothing is Infinity.
 */
function bubblesJson(bubbles: number[]) {
  const growing = bubbles.filter((ready) => ready > now())
  return {
    avai_num: bubbles.length - growing.length,
    no_avai_num: growing.length,
    time_stamp: now(),
    next_time_avai: growing.length > 0 ? Math.min(...growing) : 0,
  }
}

/** Energy bubbles, tasks, and energy for coins. */
export const task: Area = (server, world) => {
  server.get('/api/v1/a/home/reward/info', (c) => ok(c, bubblesJson(world.fan(c).state(newBubbles))))

  server.post('/api/v1/a/home/reward/do', async (c) => {
    const fan = world.fan(c)
    if (!fan.isAccount) return refuseGuest(c)
    const bubbles = fan.state(newBubbles)
    const wanted = Number((await formOf(c)).open_num)
    // Collects the places of the ready bubbles, not their times, so that the loop below can
    // restart just the opened ones. A missing open_num is NaN, which slice treats as 0, and the
    // request is refused.
    const ready = bubbles.flatMap((at, index) => (at <= now() ? [index] : [])).slice(0, wanted)
    if (ready.length === 0) return refuse(c, 100001, '能量还在生成，晚点再来吧')
    for (const index of ready) bubbles[index] = now() + secondsToGrow
    // Opening two bubbles gives 16 energy, and each of them is ready again 30 minutes later.
    fan.energy += energyPerBubble * ready.length
    // The bubble shows what it gave; the new balance comes with the next look at the fan.
    const gained = { type: 'energy', balance: energyPerBubble * ready.length }
    return ok(c, { ...bubblesJson(bubbles), list: [gained] })
  })

  server.get('/api/v1/a/task/list', (c) => {
    const claims = world.fan(c).state(newClaims)
    const list = tasks.map((task) => {
      const { json, friends } = task
      const claimed = claims.get(claimKey(task))?.claimed ?? 0
      return { ...json, complete_times: claimed, flow_count_use: friends === null ? 0 : claimed }
    })
    return ok(c, { list, time_stamp: now() })
  })

  server.post('/api/v1/u/task/reward', async (c) => {
    const fan = world.fan(c)
    const { task_id, is_double } = await formOf(c)
    const wanted = tasks.find(({ json }) => String(json.task_id) === task_id)
    if (!wanted) return refuse(c, 100002, '这个任务已经结束了')
    const { json, double, friends } = wanted
    const claims = fan.state(newClaims)
    const claim = claims.get(claimKey(wanted)) ?? { claimed: 0, doubled: 0 }
    // All friends who came since the last claim are paid at once.
    const open = Math.min(json.max, friends ?? json.max) - claim.claimed
    // With max 5, friends 3 and one reward claimed, open is 2 and both are paid at once. Other
    // tasks pay one reward per request, and so does doubling.
    const count = is_double === '1' || friends === null ? 1 : open
    if (is_double === '1') {
      // Doubling needs a claim that is not doubled yet, so it has to follow the plain claim. It
      // leaves claimed alone and so uses up nothing of what is open.
      if (!double || claim.doubled >= claim.claimed) return refuse(c, 802, '奖励已经领过了')
      claim.doubled++
    } else {
      if (open <= 0) return refuse(c, 802, '奖励已经领过了')
      claim.claimed += count
    }
    // Needed for a first claim, whose new object is not in the map yet.
    claims.set(claimKey(wanted), claim)
    const { reward_type } = json
    const reward_num = json.reward_num * count
    if (reward_type === 'energy') fan.energy += reward_num
    else fan.coins += reward_num
    return ok(c, { task_id: json.task_id, day: day(now()), reward_type, reward_num, user_id: fan.id })
  })

  server.get('/api/v1/a/pay/exchange_rates', (c) => ok(c, exchangeRates))

  server.post('/api/v1/u/pay/exchange', async (c) => {
    const fan = world.fan(c)
    const { rate_id, num } = await formOf(c)
    const rate = exchangeRates.find(({ id }) => String(id) === rate_id)
    const count = Number(num)
    // A negative count would make both the price and the gain negative, so it must not reach the
    // payment.
    if (!rate || !Number.isInteger(count) || count < 1) return refuse(c, 100002, '兑换失败')
    if (!fan.pay('coin', rate.from_amount * count)) return refuse(c, 801, '澄悦币不足')
    fan.energy += rate.to_amount * count
    return ok(c, fan.balances)
  })
}
