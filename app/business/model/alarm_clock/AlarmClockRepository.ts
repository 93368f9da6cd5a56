import { AlarmClockApi } from '#business/api/alarm_clock/AlarmClockApi.ts'
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import type { AlarmAssetsResponse, StarDetailResponse } from '#business/bean/alarm_clock/answers.ts'
import { AlbumRepository } from './AlbumRepository.ts'

export interface AlarmClockMainData {
  /** The albums that come first; null when they could not be had. */
  albumList: Album[] | null
  alarmClocks: AlarmClock[]
  /** How the alarms' request ended: a page without any is the end, a failed one is not. */
  code: number | null
  msg: string | null
}

/** The star-voice alarms of the server. Those that are set on the phone stand in `LocalAlarmClockRepository`. */
export class AlarmClockRepository {
  /** Only the recommended alarms have pages; the albums come whole each time. */
  async getDataForAlarmClockMain({ page = 1 } = {}): Promise<AlarmClockMainData> {
    const [albums, alarms] = await Promise.all([
      new AlbumRepository().albumList({ choiceness: true }),
      AlarmClockApi.getRecommendAlarmList({ page }),
    ])
    return {
      albumList: albums.data?.list ?? null,
      alarmClocks: alarms.data?.list ?? [],
      code: alarms.code,
      msg: alarms.msg,
    }
  }

  /** The alarms of a star's album all have the album's background. */
  async getStarAlarms(starId: string, { page = 1 } = {}): Promise<StarDetailResponse> {
    const answer = await AlarmClockApi.getStarDetail(starId, { page })
    for (const alarm of answer.data?.alarms ?? []) alarm.detailBack = answer.data?.detailBack ?? null
    return answer
  }

  /** Page 0 answers every alarm of the fan; each comes marked as owned. */
  async getMyAlarmAssets({
    needExcludeAdType = false,
    page = 1,
    noLogin = false,
  } = {}): Promise<AlarmAssetsResponse> {
    const answer = await AlarmClockApi.getOwnedAlarm({ needExcludeAdType, page, noLogin })
    for (const asset of answer.data?.list ?? []) {
      if (asset.alarmInfo !== null) asset.alarmInfo.owned = true
    }
    return answer
  }
}
