type Row = [picture: string, name: string, price: number, soldOut?: true]

const rows: Row[] = [
  ['goods-lamp', '澜澜「灯塔值班」小夜灯', 89],
  ['goods-gull', '麦屿 团子抱枕 · 不偷薯条', 79],
  ['goods-lightstick', '星港应援灯 · 会跟着歌呼吸', 128],
  ['goods-cup', '星港马克杯 · 一杯刚好晚安', 49],
  ['goods-badge-lanlan', '澜澜 徽章 · 星星发夹款', 18],
  ['goods-badge-motang', '墨棠 徽章 · 山茶款', 18],
  ['motang-wallpaper', '墨棠「今晚放灯」长卷挂画', 88],
  ['yanzhou-portrait', '砚舟 折角明信片 · 十二张', 29.9],
  ['goods-badge-yanzhou', '砚舟 徽章 · 圆框眼镜款', 18],
  ['goods-badge-shuoye', '朔野 徽章 · 不爱拍照款', 18, true],
  ['shuoye-video', '朔野「五根弦」现场画册', 68],
  ['youqing-portrait', '柚晴 证件照海报 · 请妥善保管', 39],
  ['lanlan-portrait', '澜澜「晚安港湾」海报 · 附手写歌词', 39],
  ['maiyu-wallpaper', '麦屿「热气球节」挂画', 69],
  ['youqing-video', '柚晴「汽水味的副歌」超大桌垫', 45],
  ['motang-portrait', '墨棠 山茶海报 · 烫金', 49, true],
  ['yanzhou-wallpaper', '砚舟「桥上等流星」挂画', 69],
  ['shuoye-portrait', '朔野 难得拍照海报', 39],
  ['lanlan-video', '澜澜 首唱会纪念画册', 98],
  ['maiyu-portrait', '麦屿 条纹衫海报', 39],
  ['youqing-wallpaper', '柚晴「摩天轮」挂画', 69],
  ['motang-video', '墨棠 舞台画册 · 线装', 108],
  ['yanzhou-video', '砚舟「灯下的一封信」书衣', 32],
  ['shuoye-wallpaper', '朔野「楼顶采风」挂画', 69],
]

/** What the mall sells, as its list shows it. */
export const goods = rows.map(([picture, name, price, soldOut], index) => ({
  id: index + 1,
  image: `media:${picture}.webp`,
  label: '',
  name,
  price,
  status: soldOut ? 2 : 1,
}))
