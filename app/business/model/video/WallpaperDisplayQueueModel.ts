import { WallpaperRequest } from '#business/api/wallpaper/WallpaperRequest.ts'
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import { DisplayQueueModel } from './DisplayQueueModel.ts'

export class WallpaperDisplayQueueModel extends DisplayQueueModel<WallpaperDetail> {
  constructor() {
    super({
      load: async (page) => {
        const { data, ...outcome } = await WallpaperRequest.wallpaperHot(page)
        const list = data?.list?.filter((wallpaper) => wallpaper !== null) ?? null
        return new HttpResult({ ...outcome, data: list })
      },
      idOf: ({ id }) => id,
      asksAgainWhenEmpty: false,
    })
  }
}
