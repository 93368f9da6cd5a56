/*
 * Builds the list of alarms from a table of titles, versions, tags and prices grouped by star. The
 * table is flattened once, when the module loads, and a row's position supplies what the table
 * leaves out: id, voice file, pictures, start time and sort value. Two further lists are derived
 * from the result and hold the same alarm objects: those owned from the start, found by title, and
 * the recommended order, in which alarms of equal place keep the order of the stars here.
 */
import type { StarKey } from '../../media/stars.ts'
import { chance } from './chance.ts'
import { media, secondsOf } from './media.ts'
import { type Price, priceOf } from './price.ts'
import { albumOf, starOf } from './stars.ts'
import { dateTime, hoursAgo } from './time.ts'

/**
 * The tags are one string with commas and are passed on as such. A price is free, ad, or an amount
 * with its unit, such as 2.5 coin.
 */
type Row = [title: string, version: string, tags: string, price: Price]

/**
 * The order carries meaning: a row inserted in the middle shifts the ids of all that follow, and
 * within its star also their voice files and pictures. Titles matter too, because ownedAlarms
 * looks three of them up by exact text, and its ! hides from the type checker a title that no
 * longer matches.
 */
const rows: [StarKey, Row[]][] = [
  [
    'lanlan',
    [
      ['灯塔还亮着，我等你起床', '灯塔值班版', 'new,hot,温柔,清晨', 'free'],
      ['今天的海是紫色的，快来看', '海浪轻唤版', '温柔,清晨', '20 energy'],
      ['再赖一会儿，我不告诉别人', '周末限定', 'hot,温柔,周末', '6 coin'],
      ['今天也要好好吃早饭', '叮嘱版', '早餐,生活', 'ad'],
      ['星星下班了，换你上班', '通勤版', '元气,工作日', '15 energy'],
      ['下雨了，多睡三分钟', '雨声版', '雨天,哼唱', '2.5 coin'],
      ['考试加油，我在岸上等你', '考试特辑', '学习,打气', '20 energy'],
      ['晚安港湾，该睡啦', '睡前首发', '睡前,哼唱', '20 energy'],
      ['喝口水吧，小水手', '日常提醒', '喝水,生活', 'free'],
      ['生日快乐，第一声给你', '生日特辑', 'new,生日,限定', '99 coin'],
      ['天黑了，记得收衣服呀', '傍晚版', '生活', 'ad'],
      ['新的一年，从这一声开始', '新年特辑', 'new,新年,限定', '2000 energy'],
    ],
  ],
  [
    'youqing',
    [
      ['再睡五分钟好不好', '撒娇版', '撒娇,周末', '6 coin'],
      ['耳机戴好，我唱歌叫你', '清唱版', '元气,哼唱', 'free'],
      ['起床有布丁！骗你的', '恶作剧版', '搞笑', 'ad'],
      ['快快快，公交车来了', '冲刺版', '搞笑,工作日', '20 energy'],
      ['今日份好心情已送达', '通勤版', 'hot,元气,工作日', '15 energy'],
    ],
  ],
  [
    'motang',
    [
      ['花都开了，就差你了', '山茶版', '古风,清晨', '8 coin'],
      ['昨晚的灯，替你许了愿', '放灯特辑', 'new,古风,限定', '20 energy'],
      ['茶凉之前，起来', '早茶版', '古风,早餐', 'ad'],
      ['醒了就别看我，看路', '出门版', '清冷,工作日', '25 energy'],
      ['我只叫一遍', '清冷版', '清冷', 'free'],
    ],
  ],
  [
    'yanzhou',
    [
      ['该起床啦，船要开了', '清晨限定', 'hot,温柔,清晨', '20 energy'],
      ['书翻好了，茶也泡好了', '早茶版', '温柔,早餐', '15 energy'],
      ['云量三成，适合出门', '天气版', '清晨', 'free'],
      ['再不起，早餐要变午餐', '冷静版', '搞笑,早餐', 'ad'],
      ['书先合上，明天再读', '睡前版', '睡前,学习', '6 coin'],
    ],
  ],
  [
    'shuoye',
    [
      ['太阳都替你调好音了', '吉他版', '摇滚,清晨', '8 coin'],
      ['新的一天，大声一点', '现场版', '摇滚,元气', '20 energy'],
      ['先吃饭，再拯救世界', '早饭版', '早餐,生活', 'free'],
      ['别按掉，我在唱', '清唱版', 'new,哼唱', 'ad'],
      ['夜班结束，换你上场', '凌晨版', '摇滚,工作日', '25 energy'],
    ],
  ],
  [
    'maiyu',
    [
      ['海鸥都醒了，你呢', '海边录音', 'hot,元气,清晨', '20 energy'],
      ['云很软，可是该起床啦', '赖床版', '温柔,周末', 'free'],
      ['团子在啄你的被子', '海鸥出镜版', '搞笑', 'ad'],
      ['面煮好了，快起来', '厨房版', '早餐,生活', '15 energy'],
      ['大副，今天风很好', '出海版', '元气,周末', '6 coin'],
    ],
  ],
]

/**
 * Chosen by place modulo the length of the list, so a star's ninth alarm, at place 8, starts again
 * with avatar. The three grounds repeat in the same way from place 3.
 */
const covers = ['avatar', 'view', 'wallpaper-moon', 'video', 'call', 'view-clouds', 'portrait', 'song']
const grounds = ['wallpaper', 'wallpaper-moon', 'wallpaper-dawn']

/**
 * place starts at 0 for each star, while index runs on through all of them. The first row of
 * youqing follows the twelve of lanlan, so it has place 0 and voice number 1, but id 13.
 */
export const alarms = rows
  .flatMap(([star, list]) => list.map((row, place) => ({ star: starOf(star), row, place })))
  .map(({ star, row: [title, version, tag, price], place }, index) => {
    const id = index + 1
    // Each alarm says what its title says.
    const voice = `${star.key}-voice-${place + 1}.mp3`
    // start_at goes back 31 hours per id, so alarm 2 started 62 hours ago, counted from the
    // loading of the module. top_sort falls by one with each place: 100 for a star's first alarm,
    // 89 for its twelfth.
    return {
      starId: star.id,
      /** Place among the star's own alarms, the best first. */
      place,
      price,
      json: {
        alarm_type: 'audio',
        alarm_url: media(voice),
        cover_img: media(`${star.key}-${covers[place % covers.length]}.webp`),
        cover_ground: media(`${star.key}-${grounds[place % grounds.length]}.webp`),
        detail_back: media(`${star.key}-banner.webp`),
        duration: secondsOf(voice),
        id,
        is_top: place === 0 ? 1 : 0,
        main_title: title,
        pay_money: priceOf(price).amount,
        play_num: chance(`plays ${title}`, 800, 9800),
        start_at: dateTime(hoursAgo(id * 31)),
        sub_title: `${star.name} · ${version}`,
        tag,
        top_sort: 100 - place,
        unlock_type: priceOf(price).type,
        star_info: albumOf(star),
      },
    }
  })

/**
 * Derived from the built list, so the type follows a change to the fields above by itself.
 */
export type Alarm = (typeof alarms)[number]

/** What every account but the newcomer's has unlocked before: for coins, for energy and for an ad. */
export const ownedAlarms = ['再赖一会儿，我不告诉别人', '快快快，公交车来了', '茶凉之前，起来'].map(
  (title) => alarms.find(({ json }) => json.main_title === title)!,
)

/** What the alarm page and the home tab recommend: the stars take turns, so no page shows one star alone. */
export const recommendedAlarms = alarms.toSorted((one, other) => one.place - other.place)
