import { media } from './media.ts'
import { stars } from './stars.ts'

const names = [
  '灯塔守夜人',
  '晚风有信',
  '三分甜汽水',
  '海盐薄荷糖',
  '听雨的纸船',
  '第七颗星',
  '月台与猫',
  '橘子落日',
  '潮汐来信',
  '不吃香菜的鲸',
  '云朵贩卖机',
  '小满未满',
  '枕着海浪睡',
  '迟到的春天',
  '一口小笼包',
  '窗边的吉他',
  '薯条保卫队',
  '北岸第三盏灯',
  '今天也要早睡',
  '半糖去冰',
  '山茶开了吗',
  '慢慢走的鱼',
  '抱着团子飞',
  '旧书折角',
]

const pictures = ['post-sunset', 'post-wheel', 'post-window', 'post-balloons', 'post-lanterns', 'post-toys']

/** Other fans of the harbour. */
export const fans = names.map((nickname, index) => ({
  nickname,
  avatar:
    index % 2 === 0
      ? media(`${stars[(index / 2) % stars.length].key}-avatar.webp`)
      : media(`${pictures[((index - 1) / 2) % pictures.length]}.webp`),
}))
