import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import type { AlbumListResponse } from '#business/bean/alarm_clock/answers.ts'

/** The stars' collections of alarms. */
export class AlbumRepository {
  /** `choiceness` asks for those that the alarm page shows first. */
  albumList({ choiceness = false, page = 1 } = {}): Promise<AlbumListResponse> {
    return AlarmClockApi.getAlbums({ choiceness, page })
  }
}
