import { DiscoverApi } from '#business/api/discover/DiscoverApi.ts'
import { BaseModel } from '#business/base/BaseModel.ts'
import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HttpResult } from '#common/http/HttpResult.ts'

/** One page of the discover tab: the latest featured term on top, and tidbits below. */
export interface DiscoverMainTabResultBean {
  featuredTerm: CarefullyChosenResult | null
  tidbitsList: VideoItemBean[] | null
}

type Page = HttpResult<DiscoverMainTabResultBean>

export class DiscoverTabModel extends BaseModel<Page> {
  override readonly untilEmpty = true
  /** Stands on top of every page until page 1 is loaded anew. */
  latestFeature: CarefullyChosenResult | null = null
  itemsOf = ({ data }: Page) => data?.tidbitsList ?? []

  async loadLatestFeature(): Promise<HttpResult<CarefullyChosenResult>> {
    const result = await DiscoverApi.latestFeature()
    // Later pages still stand below it when only a pull has failed.
    if (result.success) this.latestFeature = result.data
    return result
  }

  protected async onLoadData(page: number): Promise<Page> {
    if (page === 1) {
      const feature = await this.loadLatestFeature()
      if (!feature.success) return feature.asFailure
    }
    const { data: tidbitsList, ...outcome } = await DiscoverApi.tidbits(page)
    return new HttpResult({ ...outcome, data: { featuredTerm: this.latestFeature, tidbitsList } })
  }

  protected isDataLoadFailed({ success }: Page) {
    return !success
  }

  protected isDataEmpty({ data }: Page) {
    return !data?.featuredTerm || !data.tidbitsList?.length
  }

  protected isDataNotFullPage({ data }: Page, size: number) {
    return (data?.tidbitsList ?? []).length < size
  }
}
