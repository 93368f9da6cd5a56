import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { DisplayQueueModel } from './DisplayQueueModel.ts'

/** The videos of all featured terms in a row. */
export class MainCarefullyChosenVideoModel extends DisplayQueueModel<VideoItemBean> {
  constructor() {
    super({
      load: async (page) => {
        const { data: terms, ...outcome } = await DiscoverApi.pastFeatures(page)
        return new HttpResult({ ...outcome, data: terms?.flatMap(({ list }) => list ?? []) ?? null })
      },
      idOf: ({ videoId }) => videoId,
      asksAgainWhenEmpty: true,
    })
  }
}
