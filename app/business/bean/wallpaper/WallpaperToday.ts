import { listOf, record } from '#platform'
import { WallpaperDetail } from './WallpaperDetail.ts'

/** Today's new wallpapers. */
export class WallpaperToday extends record({ list: listOf(WallpaperDetail) }) {}
