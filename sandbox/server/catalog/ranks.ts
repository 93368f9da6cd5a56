import type { StarKey } from '../../media/stars.ts'
import { fans } from './fans.ts'
import { media } from './media.ts'
import { starOf, stars } from './stars.ts'
import { dateTime, hoursAgo, now } from './time.ts'

/** The name of each week, and the star on its pictures. */
const weeks: [string, StarKey][] = [
  ['初次靠岸周', 'lanlan'],
  ['汽水开瓶周', 'youqing'],
  ['山茶花信周', 'motang'],
  ['折角读书周', 'yanzhou'],
  ['楼顶开唱周', 'shuoye'],
  ['海鸥巡岸周', 'maiyu'],
  ['听雨写信周', 'lanlan'],
  ['摩天轮许愿周', 'youqing'],
  ['港口放灯周', 'motang'],
  ['桥上等流星周', 'yanzhou'],
  ['海边落日周', 'shuoye'],
  ['灯塔亮灯周', 'lanlan'],
  ['热气球起飞周', 'maiyu'],
  ['晚安合唱周', 'youqing'],
]
const running = 11
const hoursPerWeek = 7 * 24
/** So far the running week has come when the server starts. */
const hoursGone = 4 * 24 + 16

/** How near the stars come to the target; each week another one leads. */
const shares = [1.08, 0.93, 0.81, 0.74, 0.62, 0.55]
const target = 200_000

/** What the fans of the harbour gave a star, the most generous first. */
function supportersOf(week: number, place: number, points: number) {
  const first = (week * 5 + place * 7) % fans.length
  return [...fans.slice(first), ...fans.slice(0, first)].map((fan, rank) => ({
    ...fan,
    points: Math.round(points * 0.08 * 0.82 ** rank),
  }))
}

function period(week: number, name: string, key: StarKey, startsAt: number, endsAt: number) {
  const progress = Math.min(Math.max((hoursAgo(0) - startsAt) / (endsAt - startsAt), 0), 1)
  return {
    startsAt,
    endsAt,
    stars: stars.map((star, index) => {
      const place = (index - stars.indexOf(starOf(key)) + stars.length) % stars.length
      const points = Math.round(target * shares[place] * progress) + place * 13
      return {
        star,
        points: progress === 0 ? 0 : points,
        supporters: progress === 0 ? [] : supportersOf(week, place, points),
      }
    }),
    json: {
      banner: media(`${key}-banner.webp`),
      banner_detail: media(`${key}-banner-evening.webp`),
      created_at: dateTime(startsAt - 86_400),
      deleted_at: null,
      end_at: dateTime(endsAt),
      id: week + 1,
      name: `第${week + 1}期 · ${name}`,
      period: String(week + 1),
      points: target,
      start_at: dateTime(startsAt),
      updated_at: dateTime(startsAt),
      welfare: media('welfare-ticket.webp'),
      welfare_details: media(`${key}-wallpaper-moon.webp`),
    },
  }
}
export type Period = ReturnType<typeof period>

const minutesAhead = (minutes: number) => hoursAgo(-minutes / 60)

/**
 * The weeks in which fans give the stars points; one follows the other. Beside the running one a short period begins
 * and ends while a developer looks on.
 */
export const periods = [
  ...weeks.map(([name, key], week) => {
    const startsAt = hoursAgo(hoursGone + (running - week) * hoursPerWeek)
    return period(week, name, key, startsAt, startsAt + hoursPerWeek * 3600)
  }),
  period(weeks.length, '三分钟烟花', 'shuoye', minutesAhead(4), minutesAhead(7)),
].sort((one, other) => one.startsAt - other.startsAt)

/** 0 coming, 1 running, 2 over. */
export const stageOf = ({ startsAt, endsAt }: Period) => (now() < startsAt ? 0 : now() < endsAt ? 1 : 2)

/** More points at once cost less. */
const discounts = [
  { from: 50_000, rate: 0.69 },
  { from: 10_000, rate: 0.79 },
  { from: 2_000, rate: 0.89 },
]

export function energyFor(points: number): number {
  return Math.round(points * (discounts.find(({ from }) => points >= from)?.rate ?? 1))
}

/** A rate counts from where the one before it would give as much. */
export function pointsFor(energy: number): number {
  if (energy <= 1780) return energy
  return Math.round(energy / (energy <= 8900 ? 0.89 : energy <= 39_500 ? 0.79 : 0.69))
}

export const offers = [
  { desc: '挥挥手', points: 66 },
  { desc: '告白', points: 520 },
  { desc: '8.9折', points: 2000 },
  { desc: '7.9折', points: 10_000 },
  { desc: '6.9折', points: 50_000 },
].map(({ desc, points }) => ({ desc, energy_num: energyFor(points), name: `${points}积分`, points }))

/** Web games whose best score of the day counts. */
export const games = [
  { type: 'stars', name: '接住星星' },
  { type: 'qa', name: '你有多懂TA' },
]
