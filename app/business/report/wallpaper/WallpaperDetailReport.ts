import { integer } from '#platform'
import { reportTable, type ValuesOf } from '#tellus'

const WallpaperDetailTracer = reportTable('lumaroo_wallpaper_detail', {
  wallpaper_id: '',
  authority: 99,
  source: integer,
  action: integer,
})

export class WallpaperDetailReport {
  #source: number | null = null

  /** Where the pager is opened from: 1 home, 2 today's wallpapers, 3 the hot ones, 4 a star's page. */
  setSource(source: number): void {
    this.#source = source
  }

  showPage(wallpaperId: number | null): void {
    this.#report({ action: 1, wallpaper_id: wallpaperId?.toString() })
  }

  /** 2 back tapped, 3 swiped. */
  setAction(action: number): void {
    this.#report({ action })
  }

  /** 4 save tapped, with whether the permission is still to be asked for; 5 saved, 6 not saved. */
  saveAction(action: number, wallpaperId: number | null, asksPermission: boolean | null = null): void {
    const authority = asksPermission === null ? {} : { authority: asksPermission ? 1 : 2 }
    this.#report({ action, wallpaper_id: wallpaperId?.toString(), ...authority })
  }

  /**
   * The permission: 7 asked for, 8 granted, 9 denied. The choice of a screen: 10 about to show, 11 shown, 12 lock
   * screen, 13 home screen, 14 both, 15 none. The wallpaper: 16 set, 17 not set.
   */
  permissionAction(action: number, wallpaperId: number | null): void {
    this.#report({ action, wallpaper_id: wallpaperId?.toString() })
  }

  wallpaperAction(action: number, wallpaperId: number | null): void {
    this.permissionAction(action, wallpaperId)
  }

  #report(values: ValuesOf<typeof WallpaperDetailTracer>): void {
    new WallpaperDetailTracer({ source: this.#source, ...values }).report()
  }
}
