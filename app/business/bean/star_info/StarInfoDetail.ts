import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { callShowVideo } from '#business/bean/callershow/callShowVideo.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { listOf, record } from '#platform'

/** Everything there is of one star. */
export class StarInfoDetail extends record(
  {
    alarms: listOf(AlarmClock, 'refuse'),
    callShows: listOf(callShowVideo, 'refuse'),
    feats: listOf(VideoItemBean, 'refuse'),
    tidbits: listOf(VideoItemBean, 'refuse'),
    wallpapers: listOf(WallpaperDetail, 'refuse'),
  },
  { omitEmpty: true },
) {}
