import { AlarmClockApi } from '#business/api/AlarmClockApi.ts'
import type { AlarmAssetsResponse } from '#business/bean/alarm/answers.ts'

export class AlarmClockRepository {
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
