import { ListState } from '#business/base/ListState.ts'
import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { type DiscoverMainTabResultBean, DiscoverTabModel } from '#business/model/video/DiscoverTabModel.ts'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'

type Page = HttpResult<DiscoverMainTabResultBean>

/** The latest featured term, and the tidbits as items. */
export class DiscoverPageState extends ListState<VideoItemBean, Page> {
  /** Null until the first data is there. */
  term: CarefullyChosenResult | null = null

  constructor() {
    super(DiscoverTabModel, { onLoadMoreAction: () => DiscoverReport.reportEx(7) })
  }

  /** What usage rows say of the term. */
  get termKeys() {
    return { term_id: this.term?.term, term_name: this.term?.termName }
  }

  override onDataLoaded(result: Page): void {
    const isFirst = this.term === null
    this.term = result.data?.featuredTerm ?? null
    super.onDataLoaded(result)
    if (isFirst && !this.isDisposed) DiscoverReport.reportEx(1, this.termKeys)
  }
}
