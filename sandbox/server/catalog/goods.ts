import { media } from './media.ts'
import { stars } from './stars.ts'

interface Kind {
  tips: string
  /** The first costs what the list says, the others so much more. */
  options: [name: string, extra: number, stock?: number][]
}

const kinds = {
  lamp: {
    tips: '三档暖光，睡着以后自己会暗下去。',
    options: [
      ['暖光款', 0],
      ['暖光款 · 加星空灯罩', 30, 2],
      ['海蓝款', 10, 0],
    ],
  },
  pillow: {
    tips: '可以机洗，洗完记得让它晒晒太阳。',
    options: [
      ['30 厘米', 0],
      ['45 厘米', 40],
    ],
  },
  light: {
    tips: '十五种颜色，连上手机会跟着歌变。',
    options: [
      ['单支', 0],
      ['单支 · 加手绳和收纳袋', 19],
    ],
  },
  cup: {
    tips: '三百五十毫升，刚好是一杯睡前牛奶。',
    options: [
      ['马克杯', 0],
      ['马克杯 · 加杯盖和小勺', 15],
    ],
  },
  badge: {
    tips: '直径五十八毫米，别在包上会叮当响。',
    options: [
      ['单枚', 0],
      ['三枚一组', 32],
    ],
  },
  poster: {
    tips: '纸筒寄送，不会折。',
    options: [
      ['A3', 0],
      ['A2', 16],
      ['A2 · 木框', 59],
    ],
  },
  scroll: {
    tips: '布面印刷，附挂杆和挂绳。',
    options: [
      ['40 × 60 厘米', 0],
      ['60 × 90 厘米', 40],
    ],
  },
  mat: {
    tips: '防水防滑，放得下键盘，也放得下猫。',
    options: [
      ['80 × 30 厘米', 0, 0],
      ['90 × 40 厘米', 14, 0],
    ],
  },
  cards: {
    tips: '背面留了写字的地方。',
    options: [
      ['一套十二张', 0],
      ['两套 · 送六枚邮票贴', 20],
    ],
  },
  book: {
    tips: '可以平摊开来看，最后一页有悄悄话。',
    options: [
      ['普通版', 0],
      ['典藏版 · 附印签卡', 30],
    ],
  },
} satisfies Record<string, Kind>

type Row = [
  picture: string,
  name: string,
  price: number,
  kind: keyof typeof kinds,
  mark?: 'new' | 'hot' | 'soldOut',
]

const rows: Row[] = [
  ['goods-lamp', '澜澜「灯塔值班」小夜灯', 89, 'lamp', 'hot'],
  ['goods-gull', '麦屿 团子抱枕 · 不偷薯条', 79, 'pillow'],
  ['goods-lightstick', '星港应援灯 · 会跟着歌呼吸', 128, 'light', 'hot'],
  ['goods-cup', '星港马克杯 · 一杯刚好晚安', 49, 'cup'],
  ['goods-badge-lanlan', '澜澜 徽章 · 星星发夹款', 18, 'badge'],
  ['goods-badge-motang', '墨棠 徽章 · 山茶款', 18, 'badge'],
  ['motang-wallpaper', '墨棠「今晚放灯」长卷挂画', 88, 'scroll', 'new'],
  ['yanzhou-portrait', '砚舟 折角明信片 · 十二张', 29.9, 'cards'],
  ['goods-badge-yanzhou', '砚舟 徽章 · 圆框眼镜款', 18, 'badge'],
  ['goods-badge-shuoye', '朔野 徽章 · 不爱拍照款', 18, 'badge', 'soldOut'],
  ['shuoye-video', '朔野「五根弦」现场画册', 68, 'book', 'new'],
  ['youqing-portrait', '柚晴 证件照海报 · 请妥善保管', 39, 'poster'],
  ['lanlan-portrait', '澜澜「晚安港湾」海报 · 附手写歌词和星星贴纸', 39, 'poster'],
  ['maiyu-wallpaper', '麦屿「热气球节」挂画', 69, 'scroll'],
  ['youqing-video', '柚晴「汽水味的副歌」超大桌垫', 45, 'mat'],
  ['motang-portrait', '墨棠 山茶海报 · 烫金', 49, 'poster', 'soldOut'],
  ['yanzhou-wallpaper', '砚舟「桥上等流星」挂画', 69, 'scroll'],
  ['shuoye-portrait', '朔野 难得拍照海报', 39, 'poster'],
  ['lanlan-video', '澜澜 首唱会纪念画册', 98, 'book'],
  ['maiyu-portrait', '麦屿 条纹衫海报', 39, 'poster'],
  ['youqing-wallpaper', '柚晴「摩天轮」挂画', 69, 'scroll'],
  ['motang-video', '墨棠 舞台画册 · 线装', 108, 'book'],
  ['yanzhou-video', '砚舟「灯下的一封信」书衣', 32, 'book'],
  ['shuoye-wallpaper', '朔野「楼顶采风」挂画', 69, 'scroll'],
]

/** What the mall sells, as its list shows it. */
export const goods = rows.map(([picture, name, price, , mark], index) => ({
  id: index + 1,
  image: media(`${picture}.webp`),
  label: mark === 'new' || mark === 'hot' ? media(`label-${mark}.webp`) : '',
  name,
  price,
  status: mark === 'soldOut' ? 2 : 1,
}))

type Goods = (typeof goods)[number]

/** What the fan chooses from. */
export function optionsOf({ id, image, price, status }: Goods) {
  const { options }: Kind = kinds[rows[id - 1][3]]
  return options.map(([name, extra, stock = 200], index) => ({
    product_id: id,
    id: id * 10 + index,
    image,
    name,
    price: price + extra,
    stock: status === 2 ? 0 : stock,
  }))
}

/** What the goods' own page shows beside the options. */
export function detailsOf({ id, image }: Goods) {
  const [picture, name, , kind] = rows[id - 1]
  const star = stars.find((each) => picture.includes(each.key) || name.startsWith(each.name)) ?? stars[0]
  return {
    tips: kinds[kind].tips,
    carousel: [...new Set([image, media(`${star.key}-video.webp`)])],
    pictures: [image, media(`${star.key}-banner.webp`), media(`${star.key}-portrait.webp`)],
  }
}
