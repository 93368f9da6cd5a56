import { dateTime, hoursAgo } from './time.ts'

type Row = {
  /** 1 once for new fans, 2 every day. */
  type: 1 | 2
  kind: number
  title: string
  num?: number
  go: string
  reward: `${number} ${'energy' | 'coin'}`
  max?: number
  double?: boolean
  link?: string
  /** Friends who came through the fan's invitation. */
  friends?: number
}

const rows: Row[] = [
  { type: 1, kind: 1, title: '登录账号，领一份见面礼', go: '去登录', reward: '100 energy' },
  {
    type: 1,
    kind: 2,
    title: '设好第一个明星闹铃',
    go: '去设置',
    reward: '3 coin',
    double: true,
    link: '/alarm_clock/main',
  },
  {
    type: 2,
    kind: 6,
    title: '和明星聊完一个话题',
    go: '去聊天',
    reward: '30 energy',
    double: true,
    link: '/chat/contact',
  },
  { type: 2, kind: 3, title: '看明星花絮', num: 300, go: '去看看', reward: '40 energy', double: true },
  {
    type: 2,
    kind: 2,
    title: '用明星的声音叫自己起床',
    go: '去设置',
    reward: '20 energy',
    link: '/alarm_clock/main',
  },
  { type: 2, kind: 5, title: '拆一个萌徒盲盒', go: '去拆盒', reward: '25 energy', link: '/lottery/main' },
  { type: 2, kind: 7, title: '给喜欢的动态点赞', num: 3, go: '去点赞', reward: '15 energy' },
  { type: 2, kind: 8, title: '发一条动态', go: '去发布', reward: '30 energy', link: '/topic/send' },
  {
    type: 2,
    kind: 4,
    title: '邀请好友来星港',
    go: '去邀请',
    reward: '2 coin',
    max: 20,
    friends: 2,
    link: '/mine_page/main',
  },
]

export const tasks = rows.map((row, index) => {
  const [amount, type] = row.reward.split(' ')
  return {
    double: row.double ?? false,
    friends: row.friends ?? null,
    json: {
      task_id: index + 1,
      type: row.type,
      task_type: row.kind,
      title: row.title,
      num: row.num ?? 1,
      button_before: row.go,
      button_after: '已完成',
      max: row.max ?? 1,
      link: row.link ?? '',
      flow_count: row.friends ?? 0,
      reward_type: type,
      reward_num: Number(amount),
      is_double: row.double ? 1 : 0,
      start_at: dateTime(hoursAgo(24 * 30)),
      end_at: dateTime(hoursAgo(-24 * 365)),
      is_ios: 0,
      icon: '',
      desc: '',
    },
  }
})

export type Task = (typeof tasks)[number]

/** Energy for coins; the more at once, the better. */
export const exchangeRates = [
  [1, 10],
  [6, 66],
  [12, 140],
  [30, 380],
].map(([coins, energy], index) => ({
  from_amount: coins,
  from_type: 'coin',
  id: index + 1,
  icon: `media:energy-${index + 1}.webp`,
  to_amount: energy,
  to_type: 'energy',
}))
