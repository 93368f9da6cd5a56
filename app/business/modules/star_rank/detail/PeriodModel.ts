import { StarRankApi } from '#business/api/star_rank/StarRankApi.ts'
import { Answer } from '#business/base/answer/Answer.ts'
import type { StarRankData } from '#business/bean/star_rank/StarRankData.ts'
import { HttpResult } from '#common/http/HttpResult.ts'
import type { Life } from '#platform'
import { ServerClock } from '#system/utils/ServerClock.ts'
import { whenBack } from '#system/utils/whenBack.ts'

/** One ranking period, or with no id the one that runs now; without any its answer holds no period. */
export class PeriodModel extends Answer<{ period: StarRankData | null }> {
  #id: number | null

  constructor(id: number | null) {
    super(() => this.#ask())
    this.#id = id
  }

  /** Loads now, whenever the fan comes back, and once the period begins or ends. */
  start(life: Life): void {
    void this.load()
    whenBack(life, this.load)
    const onTick = () => {
      if (!this.isLoading && !life.covered && this.data?.period?.isOutdated) void this.load()
    }
    life.onEnd(ServerClock.ticks.addListener(onTick))
  }

  async #ask(): Promise<HttpResult<{ period: StarRankData | null }>> {
    if (this.#id === null) {
      const list = await StarRankApi.starRankList(1, 10)
      if (list.failed) return list.asFailure
      const running = list.data?.data?.find(({ stage }) => stage === 1)
      if (!running) return new HttpResult({ success: true, code: 0, data: { period: null } })
      this.#id = running.id
    }
    const { data, ...result } = await StarRankApi.starRankDetail(this.#id ?? 0)
    // A record without an id is no period, and must not take the place of one.
    return new HttpResult({ ...result, data: data?.id ? { period: data } : null })
  }
}
