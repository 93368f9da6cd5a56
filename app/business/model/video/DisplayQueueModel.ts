import { BaseModel, type BindModelView, type LoadState } from '#business/base/BaseModel.ts'
import type { PageLoader } from '#business/base/GrowingPager.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'
import { ChangeNotifier } from '#platform'

type Page<T> = HttpResult<T[] | null>

interface Source<T> {
  load: (page: number) => Promise<Page<T>>
  /** Items with the same id are the same; an item without one is like no other. */
  idOf: (item: T) => string | number | null
  /** A page without items is asked for again, not passed over. */
  asksAgainWhenEmpty: boolean
}

/** The growing list behind a full-screen pager: what was on screen when it opened, then page after page. */
export abstract class DisplayQueueModel<T> extends ChangeNotifier implements BindModelView<Page<T>> {
  /** What the pager was opened with; a page that brings it again leaves it out. */
  filterData: readonly T[] = []
  /** The whole queue, always in this one list. */
  readonly queueData: T[] = []
  /** What the last load added. */
  currentData: readonly T[] | null = null
  readonly pageModel: BaseModel<Page<T>>
  readonly #idOf: Source<T>['idOf']
  /** Why the last page is lost; null when it came. */
  #failure: HttpResult<unknown> | null = null
  /** It brought only what the pager was opened with. */
  #isKnown = false

  constructor(source: Source<T>) {
    super()
    this.#idOf = source.idOf
    this.pageModel = new QueuePages(this, source)
  }

  setFilterData(shown: readonly T[]): void {
    this.filterData = shown
    this.queueData.splice(0, Number.POSITIVE_INFINITY, ...shown)
  }

  load(): Promise<void> {
    return this.pageModel.loadMore()
  }

  /** For a pager that goes on at its last item. */
  readonly nextPage: PageLoader<T> = async () => {
    await this.load()
    if (this.#isKnown) await this.load()
    return this.#failure ?? this.queueData
  }

  updateWidget(): void {
    this.notifyListeners()
  }

  updateRefreshState({ failure = null }: LoadState): void {
    // A page without items is the end, though it is asked for again.
    this.#failure = failure?.success ? null : failure
    this.notifyListeners()
  }

  onDataLoaded({ data }: Page<T>): void {
    const seen = new Set(this.filterData.map(this.#idOf))
    this.currentData = (data ?? []).filter((item) => {
      const id = this.#idOf(item)
      return id === null || !seen.has(id)
    })
    this.#isKnown = this.currentData.length === 0 && data !== null && data.length > 0
    this.queueData.push(...this.currentData)
    this.notifyListeners()
  }

  onLoadedMoreData(result: Page<T>): void {
    this.onDataLoaded(result)
  }

  onLoadedFailed(): void {
    this.currentData = []
    this.#isKnown = false
  }
}

class QueuePages<T> extends BaseModel<Page<T>> {
  readonly #source: Source<T>

  constructor(view: BindModelView<Page<T>>, source: Source<T>) {
    super(view)
    this.#source = source
  }

  protected onLoadData(page: number) {
    return this.#source.load(page)
  }

  protected isDataLoadFailed({ success, data }: Page<T>) {
    return !success || data === null || (this.#source.asksAgainWhenEmpty && data.length === 0)
  }

  protected isDataEmpty() {
    return false
  }

  protected isDataNotFullPage() {
    return false
  }
}
