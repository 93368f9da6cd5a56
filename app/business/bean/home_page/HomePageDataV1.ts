/*
 * Gathers the content of the home tab in one record: banners, alarms, videos and wallpapers, each
 * in a list of its own. Null entries are dropped, so one hole doesn't cost the whole page.
 */
import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { listOf, record } from '#platform'
import { HomeBannerV1 } from './HomeBannerV1.ts'

export class HomePageDataV1 extends record({
  topBanner: listOf(HomeBannerV1, 'skip'),
  /** Stand among the blocks, each under the block of its `moduleIndex`. */
  underBanner: listOf(HomeBannerV1, 'skip'),
  alarmList: listOf(AlarmClock, 'skip'),
  featuredList: listOf(VideoItemBean, 'skip'),
  wallpaperList: listOf(WallpaperDetail, 'skip'),
  tidbitsList: listOf(VideoItemBean, 'skip'),
}) {}
