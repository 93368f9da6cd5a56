import { goods } from './goods.ts'
import { media } from './media.ts'
import { features, tidbits } from './videos.ts'

/** `link` is a route, a video's id, or the path of a page that this server shows. */
const banner = (
  id: number,
  picture: string,
  title: string,
  type: string,
  link: string,
  moduleIndex = -1,
) => ({
  id,
  cover: media(`${picture}.webp`),
  title,
  module_index: moduleIndex,
  type,
  link,
})

export const topBanners = [
  banner(1, 'banner-harbour', '澜澜的晚安港湾', 'jumpmodule', '/alarm_clock/main'),
  banner(2, 'banner-song', '柚晴的七秒新歌', 'video', tidbits[1].json.video_id),
  banner(3, 'banner-lanterns', '放灯节，写一盏灯', 'activity', '/pages/lanterns'),
  banner(4, 'banner-reading', '砚舟的读书角', 'h5', '/pages/reading'),
]

export const underBanners = [
  banner(11, 'banner-call', '今晚让朔野打给你', 'jumpmodule', '/call_show/main', 1),
  banner(12, 'banner-wind', '麦屿：顺风就唱歌', 'video', features[2].json.video_id, 3),
  banner(13, 'banner-lighthouse', '把灯塔带回家', 'jumpmodule', `/goods_page/detail?id=${goods[0].id}`, 4),
]

export const customBanners = [
  banner(21, 'motang-banner-evening', '放灯的夜晚', 'jumpmodule', '/call_show/main'),
  banner(22, 'maiyu-banner-evening', '海鸥都醒了，你呢', 'jumpmodule', '/alarm_clock/main'),
  banner(23, 'lanlan-banner-evening', '把灯塔带回家', 'jumpmodule', `/goods_page/detail?id=${goods[0].id}`),
]
