import { goods } from './goods.ts'
import { features, tidbits } from './videos.ts'

/** `link` is a route, a video's id, or the path of a page that this server shows. */
const banner = (id: number, star: string, title: string, type: string, link: string, moduleIndex = -1) => ({
  id,
  cover: `media:${star}-banner.webp`,
  title,
  module_index: moduleIndex,
  type,
  link,
})

export const topBanners = [
  banner(1, 'lanlan', '澜澜的晚安港湾', 'jumpmodule', '/alarm_clock/main'),
  banner(2, 'youqing', '柚晴的七秒新歌', 'video', tidbits[1].json.video_id),
  banner(3, 'motang', '放灯节，写一盏灯', 'activity', '/pages/lanterns'),
  banner(4, 'yanzhou', '砚舟的读书角', 'h5', '/pages/reading'),
]

export const underBanners = [
  banner(11, 'shuoye', '今晚让朔野打给你', 'jumpmodule', '/call_show/main', 1),
  banner(12, 'maiyu', '麦屿：顺风就唱歌', 'video', features[2].json.video_id, 3),
  banner(13, 'lanlan', '把灯塔带回家', 'jumpmodule', `/goods_page/detail?id=${goods[0].id}`, 4),
]

export const customBanners = [
  banner(21, 'motang', '放灯的夜晚', 'jumpmodule', '/call_show/main'),
  banner(22, 'maiyu', '海鸥都醒了，你呢', 'jumpmodule', '/alarm_clock/main'),
  banner(23, 'lanlan', '把灯塔带回家', 'jumpmodule', `/goods_page/detail?id=${goods[0].id}`),
]
