import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { DisplayQueueModel } from './DisplayQueueModel.ts'

/** The videos of all featured terms in a row. */
export class MainCarefullyChosenVideoModel extends DisplayQueueModel<VideoItemBean> {
  constructor() {
    super({
      load: async (page) => {
        const { success, data: terms } = await DiscoverApi.pastFeatures(page)
        return success ? (terms?.flatMap(({ list }) => list ?? []) ?? null) : null
      },
      idOf: ({ videoId }) => videoId,
      asksAgainWhenEmpty: true,
    })
  }
}
