import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { http } from '#common/http/HttpRequest.ts'

/** Finds a video of which only the id is known. */
export class VideoModel {
  static obtainVideoDetail = (videoId: string) =>
    http.get('/api/v1/a/video/details', VideoItemBean, { video_id: videoId })
}
