/*
 * Turns tables of titles and texts into three kinds of video entries: tidbits, features grouped by
 * term, and caller shows with a price. All of them pass through `video`, which hands out ids from
 * one shared counter, so the order in which the three lists are built decides the ids. Tidbits and
 * caller shows are first interleaved by star and then get a second cover of their own. `videos`
 * joins the three lists, sharing the same entry objects rather than copying them.
 */
import type { StarKey } from '../../media/stars.ts'
import { chance } from './chance.ts'
import { media } from './media.ts'
import { type Price, priceOf } from './price.ts'
import { starOf } from './stars.ts'
import { day, hoursAgo } from './time.ts'

/** Every star's films and their seconds: on stage, close up, at the harbour, and for calls. */
const films = { live: 8, song: 6, pier: 10, call: 8 }
/**
 * Only clips with a duration in `films` can be named in a row, so a new kind of clip needs its
 * seconds there first.
 */
type Clip = keyof typeof films
type Row = [clip: Clip, title: string, text: string]
/**
 * Has no clip, because `callShows` passes 'call' for each of these rows.
 */
type CallRow = [title: string, text: string, price: Price]

/**
 * Each star needs equally many rows, since `inTurn` takes the number of rounds from the first
 * star. The order of the stars here is their order within a round.
 */
const tidbitRows: Record<StarKey, Row[]> = {
  lanlan: [
    ['song', '第十二遍，一次过', '录音棚外刚好有船鸣笛，和她同一个音。'],
    ['live', '发夹又失踪了', '全组帮忙找了十分钟，最后在她头上。'],
    ['live', '上台前的小纸条', '每次上台她都给自己写一句话，今天写的是“慢慢来”。'],
    ['pier', '海边收工', '风太大，没有一张合影是睁着眼的。'],
  ],
  youqing: [
    ['song', '耳机里在放什么', '答案是食堂今天的菜单。'],
    ['live', '丸子头的诞生', '左边三分钟，右边三十分钟。'],
    ['pier', '摩天轮上的副歌', '转到最高的地方，她刚好唱到最高的音。'],
    ['song', '偷吃被抓现行', '布丁还在嘴里，人已经鞠躬道歉了。'],
  ],
  motang: [
    ['live', '一百零八个圈', '数到最后，替她数的人先晕了。'],
    ['pier', '今晚放灯', '三盏灯，飞得最慢的那盏写着“好好吃饭”。'],
    ['song', '试到第七件', '最后她说，还是第一件。'],
    ['live', '三分钟的采访', '记者问了三分钟，她答了九个字。'],
  ],
  yanzhou: [
    ['song', '眼镜腿断了以后', '他对着衣架念完了整段台词。'],
    ['live', '片场读书角', '折角的那一页，谁都不许先看。'],
    ['song', '大衣口袋里有什么', '两支笔，一张车票，一颗忘了吃的糖。'],
    ['pier', '桥上等流星', '等了两个小时，流星没来，天先亮了。'],
  ],
  shuoye: [
    ['live', '五根弦上台', '断了一根弦，高音全靠台下唱。'],
    ['song', '小熊创可贴', '他说是助理买的，助理说不是。'],
    ['pier', '楼顶采风', '歌没写出来，烤红薯吃完了。'],
    ['live', '贝斯手的复仇', '他的拨片一夜之间全变成了纽扣。'],
  ],
  maiyu: [
    ['song', '团子抢镜', '海鸥比他先学会了看镜头。'],
    ['pier', '番茄鸡蛋面', '面很成功，番茄少了一半，团子圆了一圈。'],
    ['live', '条纹衫有几件', '一共二十一件，他说每件都不一样。'],
    ['pier', '甲板音乐会', '雨打在五口锅上，观众是一只海鸥。'],
  ],
}

/**
 * Newest term first: both the term numbers and the ages are counted from the position. Within a
 * term, each row holds a star followed by the arguments that `video` takes after it.
 */
const termRows: [term: string, ...[StarKey, ...Row][]][] = [
  [
    '港口有风',
    ['lanlan', 'live', '晚安港湾', '唱到最后一句，台下的灯一盏一盏亮了。'],
    ['shuoye', 'pier', '把晚风调成失真', '前奏只有风声，他等了八拍才进。'],
    ['maiyu', 'pier', '顺风就唱歌', '逆风也唱，只是听不清。'],
  ],
  [
    '灯火长街',
    ['motang', 'pier', '从街头到桥尾', '一支舞跳过半条街，灯笼都没晃。'],
    ['yanzhou', 'song', '灯下的一封信', '三分钟的独白，没有一个字多余。'],
  ],
  [
    '夏天的尾巴',
    ['youqing', 'live', '汽水味的副歌', '打开的那一声，就是前奏。'],
    ['lanlan', 'pier', '退潮时间', '光着脚唱完，裙角湿了一圈。'],
    ['maiyu', 'song', '晒黑也没关系', '反正条纹衫会留下条纹。'],
  ],
  [
    '下雨天听什么',
    ['yanzhou', 'song', '雨刷的节拍', '堵在路上的四十分钟，写完一段副歌。'],
    ['lanlan', 'song', '伞下清唱', '雨声比伴奏更准。'],
  ],
  [
    '第一次登台',
    ['shuoye', 'live', '十九岁的那把琴', '琴是借的，歌是自己的。'],
    ['youqing', 'live', '话筒拿反了', '前两句没有声音，全场替她唱完。'],
    ['motang', 'live', '幕布后面', '灯亮之前，她对着黑暗行了个礼。'],
  ],
  [
    '深夜电台',
    ['yanzhou', 'pier', '两点零五分', '念完最后一封来信，他多停了一会儿。'],
    ['shuoye', 'song', '唱给没睡的人', '关掉失真，只剩一把木吉他。'],
  ],
  [
    '厨房里的歌',
    ['maiyu', 'live', '锅铲打拍子', '第二段开始，面坨了。'],
    ['youqing', 'song', '布丁之歌', '越唱越小声，因为越吃越少。'],
  ],
  [
    '红色这一天',
    ['motang', 'song', '山茶', '一朵花落下来，她接住了。'],
    ['shuoye', 'live', '红灯停三拍', '绿灯亮起，鼓声进来。'],
  ],
  [
    '一个人的合唱',
    ['lanlan', 'song', '和自己对唱', '四个声部都是她，笑场的也是。'],
    ['yanzhou', 'live', '低音部也是我', '录到第三轨，他开始给自己鼓掌。'],
  ],
  [
    '排练室的镜子',
    ['motang', 'song', '慢半拍', '这一遍，她等了音乐一会儿。'],
    ['youqing', 'pier', '镜子里多了一只熊', '丸子头投下的影子，很像耳朵。'],
  ],
  [
    '给朋友的歌',
    ['maiyu', 'live', '团子进行曲', '主唱是人，和声是海鸥。'],
    ['lanlan', 'pier', '写给灯塔的人', '寄信地址是海，收信地址也是。'],
  ],
  [
    '星港开船',
    ['shuoye', 'song', '解缆', '第一声和弦，船就离岸了。'],
    ['youqing', 'pier', '船票一张', '座位号是你的生日。'],
    ['yanzhou', 'live', '第一页', '故事从一声汽笛开始。'],
  ],
]

/**
 * A row's place in its star's list also picks its cover from `callCovers`, so a fourth row would
 * need a fourth cover.
 */
const callRows: Record<StarKey, CallRow[]> = {
  lanlan: [
    ['灯塔来电', '接起来，听她问一句“到家了吗”。', '20 energy'],
    ['海边散步', '电话那头有浪声，还有她的脚步。', '6 coin'],
    ['星星发夹', '屏幕一亮，星星也亮了。', 'free'],
  ],
  youqing: [
    ['快接快接', '再不接，她就要自己唱起来了。', 'free'],
    ['摩天轮最高处', '风景很好，就差你一句“喂”。', '20 energy'],
    ['耳机分你一半', '左边是铃声，右边是她在笑。', 'ad'],
  ],
  motang: [
    ['放灯的夜晚', '接起来，听她说一句“我在港口等你”。', '20 energy'],
    ['山茶落肩', '她等了三声，没有催你。', '8 coin'],
    ['再不接我挂了', '她说归说，从来没有先挂过。', 'ad'],
  ],
  yanzhou: [
    ['桥上的电话', '风有点大，他把围巾往上拉了拉。', '20 energy'],
    ['翻到这一页', '他把书合上，先接你的电话。', 'free'],
    ['替你看星星', '今晚云量三成，适合打个电话。', '6 coin'],
  ],
  shuoye: [
    ['返场铃声', '安可喊了三遍，这是第四遍。', '8 coin'],
    ['楼顶的风', '他不说话的时候，城市在说。', '20 energy'],
    ['有事说事', '没事也可以打。', 'free'],
  ],
  maiyu: [
    ['海上电台呼叫', '陆地陆地，听到请接电话！', '20 energy'],
    ['团子也想说话', '先响的是海鸥，后响的才是铃。', 'ad'],
    ['热气球来接你', '带上外套，三声以后起飞。', 'free'],
  ],
}

/** The corner marks that a few videos carry, by title. */
const badges: Record<string, string> = {
  '第十二遍，一次过': 'new',
  晚安港湾: 'new',
  '澜澜 · 灯塔来电': 'new',
  今晚放灯: 'love',
  山茶: 'love',
}
/**
 * Keyed by the finished title, as `badges` is. For a caller show that includes the star's name and
 * the dot, so renaming a video here or in its table alone drops its mark without an error.
 */
const ribbons: Record<string, { label: string; label_text: string }> = {
  耳机里在放什么: { label: '4', label_text: '热播' },
  五根弦上台: { label: '1', label_text: '独家' },
  从街头到桥尾: { label: '1', label_text: '独家' },
  '墨棠 · 放灯的夜晚': { label: '4', label_text: '热门' },
}

/**
 * Shared by all calls of `video` while the module loads. The 24 tidbits get 3001 to 3024, the 28
 * features 3025 to 3052 and the 18 caller shows 3053 to 3070; a new tidbit moves all the later
 * ids.
 */
let count = 0
/**
 * Makes the parts common to all videos. `starId`, `likes` and `shares` stay outside `json`, and
 * `gif` starts as null for the callers to replace.
 */
function video(hoursOld: number, key: StarKey, clip: Clip, title: string, text: string) {
  const number = ++count
  const star = starOf(key)
  // Names the film itself. The still picture follows the same pattern except for a live clip,
  // whose picture ends in `-video`.
  const film = `${key}-${clip}`
  // Kept in seconds because a ribbon starts at this moment and ends 3e7 seconds, about 347 days,
  // later; `release_time` keeps only the day.
  const released = hoursAgo(hoursOld)
  return {
    starId: star.id,
    /** The likes and shares of everybody else. */
    likes: chance(`likes ${title}`, 120, 9800),
    shares: chance(`shares ${title}`, 8, 900),
    json: {
      release_time: day(released),
      video_id: String(3000 + number),
      md5: null,
      file_path: null,
      mp4_path: media(`${film}.mp4`),
      // Players and saved caller shows take this address first, so it is never empty.
      m3u8_path: media(film === 'lanlan-live' ? 'lanlan-live-hls/index.m3u8' : `${film}.mp4`),
      jpg: media(`${key}-${clip === 'live' ? 'video' : clip}.webp`),
      gif: null as string | null,
      name: title,
      desc: text,
      duration: films[clip],
      tag: star.name,
      tag_id: String(star.id),
      label: badges[title] ?? null,
      labels: ribbons[title] ? [{ ...ribbons[title], start_at: released, end_at: released + 3e7 }] : null,
    },
  }
}
export type Video = ReturnType<typeof video>

/** Takes one of each star in turn, so neighbours in a feed differ. */
function inTurn<T>(rows: Record<StarKey, T[]>): [StarKey, T][] {
  // Object.entries loses the key type, so the cast restores it. String keys such as these come out
  // in the order they were written.
  const all = Object.entries(rows) as [StarKey, T[]][]
  // The outer loop walks the places and the inner one the stars, giving the first row of all six
  // stars, then the second row of each. If a later star had fewer rows than the first, its missing
  // places would be undefined; surplus rows would be left out.
  return all[0][1].flatMap((_, place) => all.map(([key, list]): [StarKey, T] => [key, list[place]]))
}

/** Tidbits stand in upright cards, so where a film's first picture is too wide for them, a like one takes its place. */
const uprightCovers: Partial<Record<Clip, string>> = { song: 'portrait', pier: 'wallpaper' }
/** These covers move. */
const moving = ['一百零八个圈', '五根弦上台', '条纹衫有几件']

/**
 * Splits off the clip so that `row` is just the title and text, ready to spread into `video`.
 */
export const tidbits = inTurn(tidbitRows).map(([key, [clip, ...row]], index) => {
  // Tidbits are nine hours apart: the first is 5 hours old and the last, at index 23, is 212.
  const { json, ...rest } = video(5 + index * 9, key, clip, ...row)
  // A title listed in `moving` wins over the cover for its clip. A live clip that is not listed
  // finds no entry, so its `gif` stays null.
  const cover = moving.includes(row[0]) ? `${clip}-moving` : uprightCovers[clip]
  return { ...rest, json: { ...json, gif: cover ? media(`${key}-${cover}.webp`) : null } }
})

/** The newest first. */
export const terms = termRows.map(([name, ...rows], index) => {
  // Counts down from the number of terms: with twelve, the first row is term 12 and the last is
  // term 1. A term added at the top leaves the older numbers as they are.
  const number = termRows.length - index
  return {
    term: String(number),
    term_name: `第${number}期 · ${name}`,
    videos: rows.map((row) => video(14 + index * 72, ...row)),
  }
})
/**
 * Flattened in term order, so the features of the newest term come first.
 */
export const features = terms.flatMap(({ videos }) => videos)

/** Side by side on their star's page, caller shows should differ. */
const callCovers = [null, 'wallpaper-moon', 'wallpaper-dawn']

/**
 * The star's name becomes part of the title before `video` runs, so the marks and `ownedCallShows`
 * have to use the full form.
 */
export const callShows = inTurn(callRows).map(([key, [title, text, price]], index) => {
  const { type, amount } = priceOf(price)
  const { json, ...rest } = video(9 + index * 30, key, 'call', `${starOf(key).name} · ${title}`, text)
  // With six stars, indexes 0 to 5 give cover 0, which is null and leaves `gif` null; 6 to 11 give
  // the moon and 12 to 17 the dawn.
  const cover = callCovers[Math.floor(index / Object.keys(callRows).length)]
  return {
    ...rest,
    json: { ...json, gif: cover && media(`${key}-${cover}.webp`) },
    price,
    business: { unlock_type: type, unlock_money: amount },
  }
})
export type CallShow = (typeof callShows)[number]

/** What every account but the newcomer's has unlocked before. */
export const ownedCallShows = ['砚舟 · 桥上的电话', '澜澜 · 海边散步'].map(
  (title) => callShows.find(({ json }) => json.name === title)!,
)

export const videos: Video[] = [...tidbits, ...features, ...callShows]
