import { ReportHolder } from '#business/report/ReportHolder.ts'
import { SetWallpaper, SetWallpaperCap, SetWallpaperType } from '#common/set_wallpaper/SetWallpaper.ts'
import { ActionSheet } from '#common/ui/dialog/ActionSheet.tsx'
import { K } from '#resources/lang/K.ts'
import type { WallpaperDetailModel } from './WallpaperDetailModel.ts'

const desktop = { text: K.wallpaper_detail_set_desktop, value: SetWallpaperType.Desktop }
const all = [
  { text: K.wallpaper_detail_set_lock, value: SetWallpaperType.Lock },
  desktop,
  { text: K.wallpaper_detail_set_both, value: SetWallpaperType.DesktopAndBoth },
]

/** Asks where the wallpaper in view shall go, and puts it there. */
export function showSetDialog(model: WallpaperDetailModel): void {
  const { id } = model.current
  ReportHolder.wallpaperDetail().permissionAction(10, id)
  ActionSheet.show<SetWallpaperType>({
    actions: SetWallpaper.setWallpaperCap === SetWallpaperCap.Desktop ? [desktop] : all,
    look: 'airy',
    barrierDismissible: false,
    onChoose: (type) => model.set(type),
  })
  ReportHolder.wallpaperDetail().permissionAction(11, id)
}
