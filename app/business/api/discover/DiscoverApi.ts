import { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import { VideoCount } from '#business/bean/video/VideoCount.ts'
import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { http } from '#common/http/HttpRequest.ts'
import type { Type } from '#platform'
import { listUnder } from '../listUnder.ts'

/** Terms without a video are nothing to show. */
const filledTerms: Type<CarefullyChosenResult[]> = {
  fromJson: (json) =>
    (listUnder('item', CarefullyChosenResult).fromJson(json) ?? []).filter(({ list }) => list?.length),
}

/** Tidbits, featured terms, and what a fan does with a video. */
export class DiscoverApi {
  static tidbits = (page: number) =>
    http.get('/api/v1/a/tidbits/list', listUnder('list', VideoItemBean), { page })

  static latestFeature = () => http.get('/api/v1/a/featured/latest_list', CarefullyChosenResult)

  static pastFeatures = (page: number) => http.get('/api/v1/a/featured/past_list', filledTerms, { page })

  /** The server takes "null" for a share of which nobody knows the platform. */
  static forward = (videoId: string, platform: string | null = null) =>
    http.post('/api/v1/a/video/forward', VideoCount, { video_id: videoId, flat: String(platform) })

  static giveThumb = (videoId: string, thumb: boolean) =>
    http.post('/api/v1/a/video/give_thumb', VideoCount, { video_id: videoId, action: thumb ? '1' : '2' })
}
