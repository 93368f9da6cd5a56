/*
 * Serves the star ranking: its periods, their standings, and the ways a fan gives points to a
 * star. A standing adds up two sources, the points and supporters that the catalog holds for a
 * period and the votes collected in world state. The three routes that give points check their
 * request and then end in give, which makes one vote for each running period. Totals and ranks are
 * worked out again from both sources at each request, so there is no stored sum that has to be
 * kept in step.
 */
import type { Context } from 'hono'
import { addressOf, formOf, ok, refuse } from '../answer.ts'
import { media } from '../catalog/media.ts'
import { energyFor, games, offers, type Period, periods, pointsFor, stageOf } from '../catalog/ranks.ts'
import { day, now } from '../catalog/time.ts'
import type { Area, Fan } from '../World.ts'
import { newCards } from './welfare.ts'

interface Vote {
  fan: Fan
  period: Period
  starId: number
  points: number
  /** "energy", "card", or the game that was played. */
  way: string
  /**
   * Compared with day(now()) to find today's votes, both for the one card a day and for the best
   * game of the day.
   */
  day: string
}

const newVotes = (): Vote[] => []
const pointsPerCard = 66

const sum = (votes: readonly { points: number }[]) => votes.reduce((total, { points }) => total + points, 0)

function ranked<T extends { points: number }>(list: readonly T[]): T[] {
  return list.toSorted((one, other) => other.points - one.points)
}

/** Periods, and what gives a star points: energy, support cards and games. */
export const starRank: Area = (server, world) => {
  // Matches on exactly the fields given and leaves the others open: { fan, period, starId } is one
  // fan's gift to one star, { period } is what everybody gave. Fan and period are compared by
  // identity, so callers must pass the very objects that were stored, not copies.
  const votesOf = (wanted: Partial<Vote>) =>
    world
      .state(newVotes)
      .filter((vote) => Object.entries(wanted).every(([name, value]) => vote[name as keyof Vote] === value))

  const periodOf = (id: string | undefined) => periods.find(({ json }) => String(json.id) === id)

  // The star's own points in the catalog plus the votes for it in this period: 500 in the catalog
  // and votes of 66 and 34 make 600.
  const totalOf = (period: Period, starId: number) =>
    sum(period.stars.filter(({ star }) => star.id === starId)) + sum(votesOf({ period, starId }))

  /** Everybody who gave points in the period, to one star or to any. */
  function supporters(period: Period, starId: number | null = null) {
    // Catalog supporters are keyed by nickname and voting fans by their object. A nickname that
    // occurs under several stars is added up to one supporter, while a fan who happens to have the
    // same nickname keeps a separate row.
    const given = new Map<string | Fan, { avatar: string; nickname: string; points: number }>()
    const add = (
      who: string | Fan,
      { avatar, nickname }: { avatar: string; nickname: string },
      points: number,
    ) => given.set(who, { avatar, nickname, points: points + (given.get(who)?.points ?? 0) })
    for (const { star, supporters } of period.stars) {
      if (starId !== null && star.id !== starId) continue
      for (const fan of supporters) add(fan.nickname, fan, fan.points)
    }
    // Votes are added after the catalog's supporters. The sort is stable, so with equal points the
    // catalog's names stand first.
    for (const { fan, points } of votesOf(starId === null ? { period } : { period, starId })) {
      add(fan, fan, points)
    }
    return ranked([...given].map(([who, supporter]) => ({ who, ...supporter })))
  }

  const supporterJson = ({ avatar, nickname, points }: ReturnType<typeof supporters>[number]) => ({
    avatar,
    nickname,
    points,
  })

  const gamesJson = (c: Context, pointsBy: (type: string) => number) =>
    games.map(({ type, name }) => ({
      link: addressOf(c, world, `/games/${type}.html`),
      type,
      name,
      points: pointsBy(type),
    }))

  function periodJson(c: Context, period: Period) {
    const { created_at, updated_at, id } = period.json
    const list = period.stars.map(({ star }) => ({
      avatar: media(`${star.key}-avatar.webp`),
      created_at,
      deleted_at: null,
      id: star.id,
      name: star.name,
      pick: null,
      pick_id: id,
      points: totalOf(period, star.id),
      updated_at,
    }))
    // The fields after the spread win over fields of the same name in period.json. The game points
    // are 0 because this answer belongs to no single fan or star.
    return {
      ...period.json,
      game: gamesJson(c, () => 0),
      stage: stageOf(period),
      stars: ranked(list),
      top: supporters(period).slice(0, 10).map(supporterJson),
    }
  }

  /** Gives the points in every period that runs now, and answers what the fan has given the star in the first. */
  function give(c: Context, starId: number, way: string, pointsIn: (period: Period) => number) {
    const running = periods.filter((each) => stageOf(each) === 1)
    if (running.length === 0) return refuse(c, 100003, '打榜还没有开始')
    const fan = world.fan(c)
    // pointsIn is asked for each period separately, since a game score can beat the day's best by
    // a different amount in each.
    const votes = running.map((period) => ({
      fan,
      period,
      starId,
      points: pointsIn(period),
      way,
      day: day(now()),
    }))
    // Votes of 0 points are not stored but still answered, so a game that was no better reports 0.
    world.state(newVotes).push(...votes.filter(({ points }) => points > 0))
    // Summed after the push, so the new points are included. It covers all days and ways, but just
    // the first running period.
    const total = sum(votesOf({ fan, period: running[0], starId }))
    return ok(c, { points: votes[0].points, total_points: total })
  }

  // Looks at the first period alone, so its stars have to stand for those of the other periods.
  const isStar = (id: number) => periods[0].stars.some(({ star }) => star.id === id)

  server.get('/api/v2/pick/lists', (c) => {
    const [page, size] = [Number(c.req.query('page') ?? 1), Number(c.req.query('size') ?? 10)]
    // What runs comes first, then what is next, then the past from its end.
    const order = [1, 0, 2].flatMap((stage) => {
      const list = periods.filter((each) => stageOf(each) === stage)
      // filter has made a new array, so reverse does not disturb the order of periods itself.
      return stage === 2 ? list.reverse() : list
    })
    // Pages count from 1: page 2 with size 10 takes indexes 10 to 19. A page past the end is an
    // empty list.
    const data = order.slice((page - 1) * size, page * size).map((each) => periodJson(c, each))
    return ok(c, { count: order.length, data, page, size })
  })

  server.get('/api/v2/pick/detail', (c) => {
    const period = periodOf(c.req.query('id'))
    return period ? ok(c, periodJson(c, period)) : refuse(c, 100003, '没有找到这期榜单')
  })

  server.get('/api/v2/pick/exchange_rules', (c) => ok(c, { List: offers }))

  server.get('/api/v2/a/pick/star/user_top', (c) => {
    const fan = world.fan(c)
    const period = periodOf(c.req.query('pick_id'))
    const starId = Number(c.req.query('star_id'))
    if (!period || !isStar(starId)) return refuse(c, 100003, '没有找到这期榜单')
    const all = supporters(period, starId)
    // Finds the fan by object, the key that supporters uses for votes. Without a vote for this
    // star the result is -1, which turns into a null contribution and my_rank 0; the leader has
    // my_rank 1.
    const rank = all.findIndex(({ who }) => who === fan)
    const today = (way: string) => sum(votesOf({ fan, period, starId, way, day: day(now()) }))
    return ok(c, {
      my_contribution: rank < 0 ? null : supporterJson(all[rank]),
      top: all.slice(0, 10).map(supporterJson),
      games: gamesJson(c, today),
      card_number: fan.state(newCards).count,
      my_rank: rank + 1,
    })
  })

  server.get('/api/v2/a/pick/me', (c) => {
    const fan = world.fan(c)
    const period = periodOf(c.req.query('id'))
    if (!period) return refuse(c, 100003, '没有找到这期榜单')
    const given = period.stars.map(({ star }) => ({
      name: star.name,
      points: sum(votesOf({ fan, period, starId: star.id })),
    }))
    // Stars without points are left out of the list, which makes no difference to the total.
    return ok(c, { stars: ranked(given.filter(({ points }) => points > 0)), total: sum(given) })
  })

  server.get('/api/v2/a/pick/point_game', (c) => {
    const { star_id, game = '', score } = c.req.query()
    const points = Number(score)
    if (!isStar(Number(star_id)) || !games.some(({ type }) => type === game)) {
      return refuse(c, 100002, '没有找到这位明星')
    }
    // A missing score becomes NaN and is refused here, as are fractions and negative numbers.
    if (!Number.isSafeInteger(points) || points < 0) return refuse(c, 100003, '这个分数没有收到')
    const today = { fan: world.fan(c), starId: Number(star_id), way: game, day: day(now()) }
    // Only what is better than the best game of the day.
    return give(c, Number(star_id), game, (period) =>
      Math.max(0, points - sum(votesOf({ ...today, period }))),
    )
  })

  server.post('/api/v2/a/pick/exchange_points_energy', async (c) => {
    const form = await formOf(c)
    const starId = Number(form.star_id)
    if (!isStar(starId)) return refuse(c, 100002, '没有找到这位明星')
    // One of the two is 0: all energy for what it gives, or so many points for what they cost.
    const points = Number(form.points) || pointsFor(Number(form.energy))
    const energy = Number(form.points) ? energyFor(points) : Number(form.energy)
    // Has to come before the payment, so that NaN, zero or a negative amount costs the fan
    // nothing.
    if (!Number.isSafeInteger(points) || points <= 0) return refuse(c, 100003, '请选择要兑换的积分')
    if (!world.fan(c).pay('energy', energy)) return refuse(c, 100001, '澄悦能量不足')
    return give(c, starId, 'energy', () => points)
  })

  server.post('/api/v2/a/pick/exchange_points_card', async (c) => {
    const fan = world.fan(c)
    const starId = Number((await formOf(c)).star_id)
    if (!isStar(starId)) return refuse(c, 100002, '没有找到这位明星')
    // One card can leave several votes, one for each running period, so the search names no period
    // and a single hit is enough to refuse. Another star can still get a card on the same day.
    if (votesOf({ fan, starId, way: 'card', day: day(now()) }).length > 0) {
      return refuse(c, 100005, '今天已经给TA送过挺卡了')
    }
    // The same counter that the welfare rewards raise.
    const cards = fan.state(newCards)
    if (cards.count === 0) return refuse(c, 100004, '还没有挺卡')
    cards.count--
    return give(c, starId, 'card', () => pointsPerCard)
  })
}
