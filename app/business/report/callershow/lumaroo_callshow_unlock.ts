/*
 * Reports the steps of unlocking a caller show, taking type and price from the video's business
 * data.
 */
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { integer } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { reportTable } from '#tellus'
import { unlockCode } from '../unlockCode.ts'

const Tracer = reportTable('lumaroo_callshow_unlock', {
  callshow_type: integer,
  action: integer,
  pop_type: integer,
  callshow_id: '',
  callshow_title: '',
  callshow_price: '0',
})

export const lumaroo_callshow_unlock = {
  /** Actions and steps are those of "lumaroo_alarm_unlock". */
  reportAll(action: number, step: number, video: VideoItemBean | null): void {
    const business = video?.businessInfo
    // Without business data there is no unlock type to report, so the call leaves a log line and
    // no row.
    if (!video || !business) {
      LogUtil.log({ msg: 'lumaroo_callshow_unlock: VideoItemBean没有商业属性.' })
      return
    }
    const type = unlockCode(business.unlockType)
    // An unlock type without a code is dropped silently.
    if (type === null) return
    // A missing id or title becomes an empty text and a missing price "0", the same as a price of
    // 0.
    new Tracer({
      callshow_type: type,
      action,
      pop_type: step,
      callshow_id: video.videoId ?? '',
      callshow_title: video.name ?? '',
      callshow_price: business.unlockMoney?.toString() ?? '0',
    }).report({ isForce: true })
  },
}
