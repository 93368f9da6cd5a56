import { WallpaperAddClick } from '#business/bean/wallpaper/WallpaperAddClick.ts'
import { WallpaperHot } from '#business/bean/wallpaper/WallpaperHot.ts'
import { WallpaperToday } from '#business/bean/wallpaper/WallpaperToday.ts'
import { http } from '#common/http/HttpRequest.ts'
import type { Type } from '#platform'
import { deviceSize } from '../deviceSize.ts'

const bareList: Type<WallpaperToday> = { fromJson: (list) => WallpaperToday.fromJson({ list }) }

export class WallpaperRequest {
  static wallPaperToday = () => http.get('/api/v1/wallpaper/today/list', bareList, deviceSize())

  static wallpaperHot = (page: number) =>
    http.get('/api/v1/wallpaper/hot/list', WallpaperHot, { ...deviceSize(), page })

  static wallPaperAddClick = (id: number) =>
    http.post('/api/v1/a/wallpaper/add_click', WallpaperAddClick, { id })
}
