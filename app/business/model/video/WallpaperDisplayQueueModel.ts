import { WallpaperRequest } from '#business/api/wallpaper/WallpaperRequest.ts'
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { DisplayQueueModel } from './DisplayQueueModel.ts'

export class WallpaperDisplayQueueModel extends DisplayQueueModel<WallpaperDetail> {
  constructor() {
    super({
      load: async (page) => {
        const { success, data } = await WallpaperRequest.wallpaperHot(page)
        return success ? (data?.list?.filter((wallpaper) => wallpaper !== null) ?? null) : null
      },
      idOf: ({ id }) => id,
      asksAgainWhenEmpty: false,
    })
  }
}
