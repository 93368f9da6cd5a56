import { NativeCallManager } from '#common/native_call/NativeCallManager.ts'
import { boolean } from '#platform'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { ChannelID, ReportHelper } from '#tellus'

/** Where a wallpaper goes, as the host counts it. */
export const SetWallpaperType = { Desktop: 1, Lock: 2, DesktopAndBoth: 3 } as const
export type SetWallpaperType = (typeof SetWallpaperType)[keyof typeof SetWallpaperType]

export const SetWallpaperCap = { None: 'None', Desktop: 'Desktop', DesktopAndLock: 'DesktopAndLock' } as const
export type SetWallpaperCap = (typeof SetWallpaperCap)[keyof typeof SetWallpaperCap]

export class SetWallpaper {
  /** What the phone can set; null until it is known. */
  static setWallpaperCap: SetWallpaperCap | null = null

  /** Starts finding out what the phone can set. */
  static init(): void {
    void findCap()
  }

  /** True when the wallpaper is set. */
  static set(path: string, type: SetWallpaperType): Promise<boolean | null> {
    return NativeCallManager.getInstance().nativeCall(boolean, 'setWallpaper', { args: [path, type] })
  }
}

async function findCap(): Promise<void> {
  const version = await DeviceInfo.androidVersion()
  if (version === -1) SetWallpaper.setWallpaperCap = SetWallpaperCap.None
  else SetWallpaper.setWallpaperCap = version >= 24 ? SetWallpaperCap.DesktopAndLock : SetWallpaperCap.Desktop
  // The phones of this store set the home screen alone, whatever their version.
  if ((await ReportHelper.getCurrentChannelId()) === ChannelID.vivo) {
    SetWallpaper.setWallpaperCap = SetWallpaperCap.Desktop
  }
}
