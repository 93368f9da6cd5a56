/*
 * Builds a fixed list of discussion topics from a keyed table. Each row gets an id from its place,
 * a null where it has no tag, and file entries looked up by `filesOf`, which receives an empty
 * list when the row names none. Callers name a topic by its key, which the compiler checks, and
 * get the finished entry from `topicOf`.
 */
import { filesOf } from './postFiles.ts'

interface Row {
  title: string
  desc: string
  heat: number
  tag?: string[]
  files?: string[]
}

/**
 * Nothing sorts by `heat`, so rows must be written hottest first. Their order also sets the ids:
 * `goodnight` is 101 and `book`, the sixth, is 106, so a row inserted in the middle shifts the ids
 * after it.
 */
const rows = {
  goodnight: {
    title: '晚安港湾留言板',
    desc: '睡前留一句话。明早第一班船会把它带到每个人的枕边。',
    heat: 15000,
    tag: ['hot', '官方'],
    files: ['lanlan-view', 'lanlan-wallpaper-moon'],
  },
  lanterns: {
    title: '今夜放灯，写一句给她',
    desc: '灯上写不下太长的话，所以请写最想说的那一句。',
    heat: 9999,
    tag: ['hot'],
    files: ['post-lanterns'],
  },
  wake: {
    title: '被麦屿叫醒的第七天',
    desc: '连续七天被同一个人（和同一只海鸥）叫醒，是什么体验？',
    heat: 8421,
    tag: ['new'],
    files: ['maiyu-pier', 'post-balloons'],
  },
  desktop: {
    title: '我的手机桌面今天是谁',
    desc: '解锁屏幕的那一秒，你最先看见的是谁？把今天的桌面截下来贴在这里，谁都不许临时换，临时换了的要请大家喝汽水。',
    heat: 6307,
    tag: [''],
  },
  sunset: {
    title: '朔野落日现场返图',
    desc: '太阳落到海面的那一刻，他正好唱到最后一句。把你手机里的落日发出来吧，糊的也算，晃的也算，只拍到前排后脑勺的也算。工作室会把所有返图拼成一张大海报，挂在下一场的入口。找到自己那一格的人，可以跟保安说一声“这是我拍的”，他会替你高兴的。',
    heat: 5180,
    files: ['shuoye-live.mp4', 'shuoye-wallpaper', 'shuoye-portrait', 'post-sunset'],
  },
  book: {
    title: '砚舟推荐的第三本书',
    desc: '前两本都有人读哭了。第三本开始之前，请先准备一条毯子和一杯热的。',
    heat: 4366,
    files: ['yanzhou-song'],
  },
  earphones: {
    title: '柚晴的耳机里在放什么',
    desc: '每天一个新猜想。目前领先的答案是“食堂菜单”。',
    heat: 3902,
    tag: ['new'],
  },
  call: {
    title: '第一次接到明星来电',
    desc: '手抖、破音、把手机扔出去，都是正常反应。',
    heat: 2715,
    files: ['lanlan-call'],
  },
  breakfast: { title: '港湾早餐接龙', desc: '今天吃了什么？请用“然后”接上一位。', heat: 1988 },
  clip: {
    title: '澜澜同款发夹',
    desc: '手工区常驻话题。失败作品也收。',
    heat: 1204,
    files: ['lanlan-avatar'],
  },
  toys: {
    title: '我的萌徒全家福',
    desc: '一个叫孤单，两个叫作伴，六个就可以拍全家福了。',
    heat: 866,
    files: ['post-toys'],
  },
  future: { title: '给三年后的自己', desc: '', heat: 12 },
} satisfies Record<string, Row>

/**
 * `satisfies` keeps the literal keys; annotating `rows` as a Record would widen this to string.
 */
export type TopicKey = keyof typeof rows

/** The hottest first. */
export const topics = (Object.entries(rows) as [TopicKey, Row][]).map(([key, row], index) => ({
  key,
  id: 101 + index,
  title: row.title,
  desc: row.desc,
  heat: row.heat,
  tag: row.tag ?? null,
  files: filesOf(row.files ?? []),
}))
export type Topic = (typeof topics)[number]

/**
 * The assertion holds because `topics` has an entry for each key of `rows`.
 */
export const topicOf = (key: TopicKey) => topics.find((topic) => topic.key === key)!
