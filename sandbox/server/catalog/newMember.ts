import type { PostRow } from './posts.ts'

/** What an account has written before the app sees it, each post at another stage of its review. */
export const ownPosts: (PostRow & { status: number })[] = [
  {
    by: '',
    at: '20m',
    topics: ['lanterns'],
    text: '愿你每次上台前，都刚好有风。',
    files: ['post-lanterns', 'motang-portrait'],
    likes: 0,
    status: 0,
  },
  {
    by: '',
    at: '3d',
    text: '出两张前排，价格私聊。',
    likes: 0,
    status: 20,
  },
  {
    by: '',
    at: '6d',
    topics: ['sunset'],
    text: '太阳碰到水面的时候，他正好唱到最后一句。照片只有两张，糊的那张是我在跳。',
    files: ['post-sunset', 'shuoye-video'],
    likes: 41,
    status: 50,
  },
  {
    by: '',
    at: '12d',
    topics: ['toys'],
    text: '拍了一段萌徒排队坐船的视频。',
    files: ['youqing-live.mp4'],
    likes: 0,
    status: 40,
  },
  {
    by: '',
    at: '34d',
    topics: ['goodnight'],
    text: '把灯留着，我晚一点到。',
    likes: 54,
    status: 12,
  },
]

interface Received {
  by: string
  at: string
  text: string
  /** Taken back by its writer since. */
  withdrawn?: boolean
}

/** What others wrote under the published post. */
export const underOwnPost: Received[] = [
  { by: '橘子汽水', at: '5m', text: '糊的那张可以借我当壁纸吗？跳得很有感情。' },
  { by: '朔野工作室', at: '48m', text: '找到你了，海报第四排第七格。' },
  { by: '第七颗星', at: '5h', text: '这张我也拍了！原来你站在我左边。' },
  { by: '薯条保卫队', at: '9h', text: '', withdrawn: true },
  { by: '窗边的吉他', at: '1d', text: '最后一句你是不是也跑调了？我听见了，很亲切。' },
  { by: '退潮以后', at: '3d', text: '灯给你留着。' },
  { by: '小满未满', at: '4d', text: '看完想再去一次。' },
  { by: '月台与猫', at: '5d', text: '猫盯着第二张看了很久。' },
]

/** The account's own words under somebody's post, and what they brought. */
export const ownTalk = {
  under: '枕着海浪睡',
  comment: '十三、走之前回头看一眼，灯会替你多亮一会儿。',
  repliesToComment: [
    { by: '退潮以后', at: '2h', text: '这条应该写进正文。' },
    { by: '枕着海浪睡', at: '7h', text: '已经写进脑子里了。' },
    { by: '北岸第三盏灯', at: '11h', text: '多亮的那一会儿，是我。' },
  ],
  /** Answers the first who commented there. */
  reply: '那今晚谁负责提醒你？',
  repliesToReply: [{ by: '灯塔守夜人', at: '4h', text: '海鸥。它每晚都敲窗，我一直以为是风。' }],
}

/** Who liked the published post, the own comment and the own reply, and when. */
export const receivedLikes = {
  post: ['3m', '26m', '2h', '8h', '20h', '2d', '5d'],
  comment: ['40m', '3h', '6h', '10h'],
  reply: ['90m', '9h'],
}

/** What comes soon after the account has written something. */
export const echoes = [
  '第一个看到！',
  '写得真好，我读了两遍。',
  '抱抱，今晚也有灯。',
  '这句话我要抄在灯上。',
  '海鸥看了都说好。',
  '我也是这么想的，只是没你写得快。',
]
