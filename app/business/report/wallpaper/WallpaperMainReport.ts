import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'

const WallpaperMainReportTracer = reportTable('lumaroo_wallpaper_list', {
  wallpaper_id: '',
  source: integer,
  action: integer,
})

export class WallpaperMainReport {
  #source: number | null = null

  /** Where the page is opened from: 1 home, 2 the custom tab. */
  setSource(source: number): void {
    this.#source = source
  }

  /** 1 opened, 4 back tapped, 5 hot wallpapers scrolled, 6 today's wallpapers scrolled. */
  setAction(action: number): void {
    this.#report({ action })
  }

  setTapTodayItem(isToday: boolean, wallpaperId: number | null): void {
    this.#report({ action: isToday ? 2 : 3, wallpaper_id: wallpaperId?.toString() })
  }

  #report(values: ValuesOf<typeof WallpaperMainReportTracer>): void {
    new WallpaperMainReportTracer({ source: this.#source, ...values }).report()
  }
}
