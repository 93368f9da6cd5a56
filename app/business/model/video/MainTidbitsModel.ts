import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { DisplayQueueModel } from './DisplayQueueModel.ts'

export class MainTidbitsModel extends DisplayQueueModel<VideoItemBean> {
  constructor() {
    super({
      load: DiscoverApi.tidbits,
      idOf: ({ videoId }) => videoId,
      asksAgainWhenEmpty: true,
    })
  }
}
