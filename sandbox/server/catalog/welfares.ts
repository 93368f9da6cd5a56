/*
 * Describes the gifts that can be had for toys and turns each row into an offer. The offer keeps
 * the values used for reckoning, such as the toys it costs and its opening time in seconds, beside
 * a `json` part with the display fields. Current gifts and past ones go through the same
 * `offerOf`, and the gift codes point at two of the current offers by position.
 */
import { media } from './media.ts'
import { dateTime, hoursAgo } from './time.ts'
import { toys } from './toys.ts'

/** So many of each toy, by the toy's id. */
type Terms = Record<number, number>

/**
 * `each` becomes `user_num` in the offer. Without `energy` the offer carries 0, and without
 * `status` it carries 1.
 */
interface Row {
  name: string
  desc: string
  picture: string
  /** 1 energy, 2 support cards, 3 things that a gift code is redeemed for. */
  type: 1 | 2 | 3
  energy?: number
  num: number
  taken: number
  each: number
  terms: Terms
  status?: 1 | 2 | 3
  /** Hours until it can be had. */
  opensIn?: number
}

/**
 * Position matters twice: ids count from 1, and `giftCodes` takes the second and third offers by
 * index. Add new rows at the end, or the codes will give something else.
 */
const rows: Row[] = [
  {
    name: 'APP「挺」卡',
    desc: '给TA的打榜心意',
    picture: 'welfare-cards',
    type: 2,
    num: 100_000,
    taken: 3821,
    each: 99,
    terms: Object.fromEntries(toys.map(({ series, json }) => [json.id, series === 0 ? 3 : 2])),
  },
  {
    name: '一大罐澄悦能量',
    desc: '200点，今晚就能用',
    picture: 'welfare-energy',
    type: 1,
    energy: 200,
    num: 2000,
    taken: 764,
    each: 3,
    terms: { 1: 1, 2: 1 },
  },
  {
    name: '六星拍立得',
    desc: '背面有手写晚安',
    picture: 'welfare-photos',
    type: 3,
    num: 300,
    taken: 187,
    each: 1,
    terms: { 1: 1, 3: 1, 4: 1 },
  },
  {
    name: '港湾音乐会门票',
    desc: '两张连座，带上朋友',
    picture: 'welfare-ticket',
    type: 3,
    num: 20,
    taken: 0,
    each: 1,
    terms: { 4: 2, 5: 1, 6: 1 },
    opensIn: 5.5,
  },
  {
    name: '灯塔小夜灯',
    desc: '澜澜挑的暖光',
    picture: 'goods-lamp',
    type: 3,
    num: 50,
    taken: 50,
    each: 1,
    terms: { 1: 2, 4: 2 },
  },
  {
    name: '热气球节限定抱枕',
    desc: '团子换新围巾了',
    picture: 'goods-gull',
    type: 3,
    num: 100,
    taken: 0,
    each: 1,
    terms: { 6: 2 },
    status: 2,
    opensIn: 80,
  },
  {
    name: '跨年烟花明信片',
    desc: '从港口寄出，盖当天的邮戳',
    picture: 'post-lanterns',
    type: 3,
    num: 200,
    taken: 0,
    each: 1,
    terms: { 3: 1, 5: 1 },
    opensIn: 100,
  },
  {
    name: '汽水周应援灯',
    desc: '谢谢你把副歌唱完',
    picture: 'goods-lightstick',
    type: 3,
    num: 80,
    taken: 80,
    each: 1,
    terms: { 2: 2, 5: 1 },
    status: 3,
  },
]

/**
 * The id is passed in because current and past offers are numbered from different starts, 1 and
 * 101.
 */
const offerOf = (row: Row, id: number) => {
  const { name, desc, picture, type, num, each, status = 1 } = row
  // Negative hours lie ahead of the start, so 5.5 becomes the start plus 19,800 seconds. Null
  // means that no opening time was given.
  const opensAt = row.opensIn === undefined ? null : hoursAgo(-row.opensIn)
  // Object keys are strings, so the toy ids in `terms` are turned back into numbers: { 4: 2, 5: 1
  // } becomes toy 4 twice and toy 5 once. The `num` inside that callback is the count of toys, not
  // the stock of the gift.
  return {
    id,
    taken: row.taken,
    energy: row.energy ?? 0,
    opensAt,
    terms: Object.entries(row.terms).map(([id, num]) => ({ toyId: Number(id), num })),
    json: {
      name,
      desc,
      num,
      user_num: each,
      cover: media(`${picture}.webp`),
      etime: dateTime(hoursAgo(-24 * 30)),
      type,
      tag: type === 2 ? 'tingcard' : '',
      status,
    },
  }
}
export type WelfareOffer = ReturnType<typeof offerOf>

export const welfares = rows.map((row, index) => offerOf(row, index + 1))

/**
 * Only name and picture differ here; the mapping below fills in the rest, with all 100 taken and
 * no toys asked for.
 */
const past = [
  ['六星拍立得', 'welfare-photos'],
  ['港湾音乐会门票', 'welfare-ticket'],
  ['澜澜手写晚安卡', 'lanlan-banner'],
  ['麦屿海边签名照', 'maiyu-banner'],
  ['朔野舞台拨片', 'shuoye-banner'],
  ['墨棠的港口速写', 'motang-banner'],
  ['砚舟读书角书签', 'yanzhou-banner'],
  ['柚晴晨跑号码布', 'youqing-banner'],
  ['澜澜灯塔明信片', 'lanlan-banner-evening'],
  ['麦屿落日胶片', 'maiyu-banner-evening'],
  ['墨棠放灯节贴纸', 'motang-banner-evening'],
  ['砚舟晚安书单', 'yanzhou-banner-evening'],
]

/** Things that fans got at events which are over. */
export const pastWelfares = past.map(([name, picture], index) =>
  offerOf(
    { name, desc: '', picture, type: 3, num: 100, taken: 100, each: 1, terms: {}, status: 3 },
    101 + index,
  ),
)

/** Gift codes that events give out, and what each is worth. */
export const giftCodes: Record<string, WelfareOffer> = {
  WANANGANGWAN: welfares[2],
  DENGTA200: welfares[1],
}
