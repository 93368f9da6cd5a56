import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import type { Type } from '#platform'
import { BusinessInfo } from './BusinessInfo.ts'

/** A caller show: the server writes the video and its price into one object. */
export const callShowVideo: Type<VideoItemBean> = {
  nested: true,
  fromJson(json) {
    const businessInfo = BusinessInfo.fromJson(json)
    return Object.assign(VideoItemBean.fromJson(json), { businessInfo })
  },
}

/** A caller show that the fan is known to own, whatever its price says. */
export const ownedCallShowVideo: Type<VideoItemBean> = {
  nested: true,
  fromJson(json) {
    const video = callShowVideo.fromJson(json)
    if (video.businessInfo !== null) video.businessInfo.unlockIs = '1'
    return video
  },
}
