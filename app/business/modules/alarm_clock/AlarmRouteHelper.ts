import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import type { LocalAlarmClock } from '#business/bean/alarm_clock/LocalAlarmClock.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import type { EntryHandle, PageEntry } from '#platform'

const open = (load: PageEntry['load']): EntryHandle => RouteManager.instance.open({ load })

/** Opens the alarm pages that have no path. */
export class AlarmRouteHelper {
  /** All stars' albums. */
  static toAlbumPage(): EntryHandle {
    return open(() => import('./albums/AlbumPage.tsx'))
  }

  /** The source: 1 the alarm page, 2 the list of all albums. */
  static toStarAlbumPage(album: Album, source: 1 | 2): EntryHandle {
    return open(async () => {
      const { openStarAlbum } = await import('./albums/StarAlbumPage.tsx')
      return { open: (_params, life) => openStarAlbum(album, source, life) }
    })
  }

  /** Sets an alarm whose files are on the phone. */
  static toSettingsPage(alarm: AlarmClock): EntryHandle {
    return open(async () => {
      const { AlarmSettingsPage } = await import('./settings/AlarmSettingsPage.tsx')
      return { open: (_params, life, page) => AlarmSettingsPage.add(alarm, life, page) }
    })
  }

  /** Changes or deletes an alarm that is set. */
  static toModifyPage(alarm: LocalAlarmClock): EntryHandle {
    return open(async () => {
      const { AlarmSettingsPage } = await import('./settings/AlarmSettingsPage.tsx')
      return { open: (_params, life, page) => AlarmSettingsPage.modify(alarm, life, page) }
    })
  }

  /** The fan's own alarms. The source: 1 the alarm page, 2 the mine page. */
  static toMyAlarmClockPage(source: 1 | 2): EntryHandle {
    return open(async () => {
      const { openMyAlarmClocks } = await import('./mine/MyAlarmClockPage.tsx')
      return { open: (_params, life, page) => openMyAlarmClocks(source, life, page) }
    })
  }
}
