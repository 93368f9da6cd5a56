import { BaseModel, type BindModelView } from '#business/base/BaseModel.ts'
import { ChangeNotifier } from '#platform'

interface Source<T> {
  load: (page: number) => Promise<T[] | null>
  /** Items with the same id are the same; an item without one is like no other. */
  idOf: (item: T) => string | number | null
  /** A page without items is asked for again, not passed over. */
  asksAgainWhenEmpty: boolean
}

/** The growing list behind a full-screen pager: what was on screen when it opened, then page after page. */
export abstract class DisplayQueueModel<T> extends ChangeNotifier implements BindModelView<T[]> {
  /** What the pager was opened with; a page that brings it again leaves it out. */
  filterData: readonly T[] = []
  /** The whole queue, always in this one list. */
  readonly queueData: T[] = []
  /** What the last load added. */
  currentData: readonly T[] | null = null
  readonly pageModel: BaseModel<T[] | null>
  readonly #idOf: Source<T>['idOf']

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

  /** For a pager that goes on at its last item: answers the whole queue, longer by a page. */
  readonly nextPage = async (): Promise<T[]> => {
    await this.load()
    return this.queueData
  }

  updateWidget(): void {
    this.notifyListeners()
  }

  updateRefreshState(): void {
    this.notifyListeners()
  }

  onDataLoaded(data: T[]): void {
    const seen = new Set(this.filterData.map(this.#idOf))
    this.currentData = data.filter((item) => {
      const id = this.#idOf(item)
      return id === null || !seen.has(id)
    })
    this.queueData.push(...this.currentData)
    this.notifyListeners()
  }

  onLoadedMoreData(data: T[]): void {
    this.onDataLoaded(data)
  }

  onLoadedFailed(): void {
    this.currentData = []
  }
}

class QueuePages<T> extends BaseModel<T[] | null> {
  readonly #source: Source<T>

  constructor(view: BindModelView<T[]>, source: Source<T>) {
    super(view)
    this.#source = source
  }

  protected onLoadData(page: number) {
    return this.#source.load(page)
  }

  protected isDataLoadFailed(items: T[] | null) {
    return items === null || (this.#source.asksAgainWhenEmpty && items.length === 0)
  }

  protected isDataEmpty() {
    return false
  }

  protected isDataNotFullPage() {
    return false
  }
}
