/*
 * Crosses six toys with two series to make twelve collectable toys, numbered through both series,
 * and then groups them again by series. Other tables refer to toys by these ids, so the order of
 * both lists matters.
 */
import { media } from './media.ts'

type Row = [picture: string, name: string, desc: string]

const rows: Row[] = [
  ['star', '星星团', '替澜澜守着窗边那盏灯'],
  ['bun', '丸子团', '耳机里永远是柚晴的副歌'],
  ['camellia', '山茶团', '墨棠出门时，它负责看家'],
  ['moon', '月亮团', '陪砚舟读到第二百一十三页'],
  ['wolf', '小狼团', '朔野写歌时，它负责打拍子'],
  ['cloud', '云朵团', '麦屿说，今天的风往哪边吹它都知道'],
]

/**
 * `chances` runs parallel to `rows`. The first series adds up to 80 and the second to 20, so a
 * change must keep the total at 100.
 */
const series = [
  { name: '港湾经典版', picture: '', title: '', chances: [14, 14, 14, 13, 13, 12] },
  { name: '港湾跳跃版', picture: '-jump', title: '跳跃', chances: [4, 4, 3, 3, 3, 3] },
]

/** The toys of the blind boxes, series by series; `chance` is in percent. */
export const toys = series.flatMap(({ name, picture, title, chances }, place) =>
  rows.map(([key, toy, desc], index) => ({
    chance: chances[index],
    series: place,
    json: {
      id: place * rows.length + index + 1,
      name: title + toy,
      desc,
      toy_cover: media(`toy-${key}${picture}.webp`),
      gray_cover: media(`toy-${key}${picture}-gray.webp`),
      toy_series: name,
    },
  })),
)
export type Toy = (typeof toys)[number]

export const toySeries = series.map(({ name }, place) => ({
  name,
  toys: toys.filter((toy) => toy.series === place),
}))

/** What the fan has from earlier boxes, toy by toy. */
export const firstToys = [6, 3, 2, 4, 1, 0, 2, 0, 1, 0, 0, 0]
