import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { changed } from '#platform'

/** The caller show is known to be the fan's, and nobody asks them to pay for it any more. */
export function ownCallShow(video: VideoItemBean): void {
  for (const copy of video.everywhere) {
    if (copy.businessInfo) copy.businessInfo.status = Status.Owned
    changed(copy)
  }
}
