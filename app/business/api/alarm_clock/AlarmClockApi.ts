import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { Album } from '#business/bean/alarm_clock/Album.ts'
import { Asset } from '#business/bean/alarm_clock/Asset.ts'
import {
  AlarmAssetsResponse,
  AlarmAssetsResponseData,
  AlbumListResponse,
  AlbumListResponseData,
  RecommendAlarmResponse,
  RecommendAlarmResponseData,
  StarDetailResponse,
} from '#business/bean/alarm_clock/answers.ts'
import { StarDetail } from '#business/bean/alarm_clock/StarDetail.ts'
import { http } from '#common/http/HttpRequest.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { text } from '#platform'
import { listUnder } from '../listUnder.ts'

/** The star-voice alarms. */
export class AlarmClockApi {
  static unlock = (id: string) => http.post('/api/v1/a/alarm/unlock', text, { id })

  static increaseCountOfPlaying = (id: string) =>
    http.post('/api/v1/alarm/add_play_num', { fromJson: String }, { id })

  static async getStarDetail(id: string, { page = 1 } = {}): Promise<StarDetailResponse> {
    const result = await http.get('/api/v1/star/detail', StarDetail, { id, page })
    return new StarDetailResponse(answer(result, result.data))
  }

  /** `choiceness` picks the stars that the alarm page shows first. */
  static async getAlbums({ choiceness = false, page = 1 } = {}): Promise<AlbumListResponse> {
    const params = { is_tab_index: choiceness ? '1' : '0', page }
    const result = await http.get('/api/v1/star/list', listUnder('list', Album, { optional: true }), params)
    return new AlbumListResponse(answer(result, new AlbumListResponseData({ list: result.data })))
  }

  static async getRecommendAlarmList({ page = 1 } = {}): Promise<RecommendAlarmResponse> {
    const alarms = listUnder('list', AlarmClock, { optional: true })
    const result = await http.get('/api/v1/alarm/recommend', alarms, { page })
    return new RecommendAlarmResponse(answer(result, new RecommendAlarmResponseData({ list: result.data })))
  }

  /** Page 0 answers every owned alarm. */
  static async getOwnedAlarm({
    needExcludeAdType = false,
    page = 1,
    noLogin = false,
  } = {}): Promise<AlarmAssetsResponse> {
    const params = { is_pay_unlock: needExcludeAdType ? '2' : '1', page }
    const assets = listUnder('list', Asset, { optional: true })
    const result = await http.get('/api/v1/a/user/my_unlock_alarms', assets, params, { noLogin })
    return new AlarmAssetsResponse(answer(result, new AlarmAssetsResponseData({ list: result.data })))
  }
}

const answer = <T>({ code, errMsg }: HttpResult<unknown>, data: T) => ({ code, msg: errMsg, data })
