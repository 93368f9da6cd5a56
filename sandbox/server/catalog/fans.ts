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

/** Other fans of the harbour. Accounts begin at 10001. */
export const fans = names.map((nickname, index) => ({
  id: 20001 + index,
  nickname,
  avatar:
    index % 2 === 0
      ? media(`${stars[(index / 2) % stars.length].key}-avatar.webp`)
      : media(`${pictures[((index - 1) / 2) % pictures.length]}.webp`),
  identity: '',
}))

/** Two who have not chosen a picture yet. */
const shyFans = ['退潮以后', '橘子汽水'].map((nickname, index) => ({
  id: 20101 + index,
  nickname,
  avatar: '',
  identity: '',
}))

/** Each star's people speak for the star. */
const studios = stars.map(({ id, key, name }) => ({
  id: 30000 + id,
  nickname: `${name}工作室`,
  avatar: media(`${key}-avatar.webp`),
  identity: 'official',
}))

/** All who write in the community beside the accounts. */
export const members = [...fans, ...shyFans, ...studios]
export type Member = (typeof members)[number]

export function memberOf(nickname: string): Member {
  const member = members.find((each) => each.nickname === nickname)
  if (!member) throw new Error(`Nobody in the harbour is called "${nickname}".`)
  return member
}
