import { integer, listOf, record } from '#platform'
import { WallpaperDetail } from './WallpaperDetail.ts'

/** One page of the popular wallpapers. */
export class WallpaperHot extends record({ page: integer, list: listOf(WallpaperDetail) }) {}
