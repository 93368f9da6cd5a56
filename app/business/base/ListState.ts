import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier, RefreshController, ScrollController } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type BaseModel, type BindModelView, type LoadState, pageSize } from './BaseModel.ts'

/** Pages through the server's data and finds the items in an answer, as every `pagedList` does. */
export interface ListModel<T, R> extends BaseModel<R> {
  itemsOf(result: R): readonly (T | null)[]
}

interface Options<R> {
  /** Page 1 is there; it may be empty. */
  onDataLoaded?(result: R): void
  onLoadedMoreData?(result: R): void
  onLoadedFailed?(page: number): void
  /** Runs before each refresh, whether the fan pulls the list or tries again. */
  onRefreshAction?(): void
  /** Runs whenever the fan arrives at the end. */
  onLoadMoreAction?(): void
  scrollController?: ScrollController
}

/**
 * A list's items and its paging; `ItemList` shows it. The page's `open` owns it and calls `refresh()` once. Every load
 * puts a new array in place; one that answers after the page has gone is heard by nobody.
 */
export class ListState<T, R> extends ChangeNotifier implements BindModelView<R> {
  items: readonly T[] = []
  noMore = false
  /** Nothing is to be shown: at the start, after an empty page 1 and after a failure. */
  isEmpty = true
  /** Why the newest load brought nothing; null when it went well. */
  failure: HttpResult<unknown> | null = null
  readonly refreshController = new RefreshController()
  readonly scrollController: ScrollController
  readonly #options: Options<R>
  readonly #model: ListModel<T, R>
  /** An empty page has said so. After a short first page there may still be more. */
  #isComplete = false
  /** The page that came next before the reload under way. */
  #nextPage: number | null = null
  /** The items came to a fan with an account. */
  #isOfAccount = false

  constructor(Model: new (view: BindModelView<R>) => ListModel<T, R>, options: Options<R> = {}) {
    super()
    this.#options = options
    this.scrollController = options.scrollController ?? new ScrollController()
    this.#model = new Model(this)
    Login.fanChange.addListener(this.#forget)
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#forget)
    super.dispose()
  }

  /** What one account's fan saw is not for the next, who may load it anew. A guest who logs in keeps their place. */
  readonly #forget = () => {
    if (!this.#isOfAccount || LoginHelper.uid === null) return
    this.#isOfAccount = false
    this.items = []
    this.isEmpty = true
    void this.refresh()
  }

  get success(): boolean {
    return this.failure === null
  }

  getModel(): ListModel<T, R> {
    return this.#model
  }

  refresh = (): Promise<void> => {
    this.#options.onRefreshAction?.()
    return this.#model.load({ page: 1, size: pageSize })
  }

  loadMore = async (): Promise<void> => {
    this.#options.onLoadMoreAction?.()
    if (!this.#isComplete) await this.#model.load({ page: this.#model.page, size: pageSize })
  }

  /**
   * Loads all pages that stand here again and shows them in one step: the fan keeps their place. A failure changes
   * nothing.
   */
  reload = async (): Promise<void> => {
    const { page } = this.#model
    this.#nextPage = page
    await this.#model.load({ last: Math.max(1, page - 1), size: pageSize })
    this.#nextPage = null
  }

  updateWidget(): void {
    this.notifyListeners()
  }

  /** A failure takes the place of the list; during a reload, and in lists that page `untilEmpty`, it changes nothing. */
  updateRefreshState({ noMore = false, isEmpty = false, failure = null }: LoadState): void {
    if (this.isDisposed) return
    // Also ends the load that a refresh has overtaken.
    this.refreshController.finishLoad()
    const keepsItems = !this.isEmpty && (this.#model.untilEmpty || this.#nextPage !== null)
    this.failure = failure
    if (failure && keepsItems) {
      this.#model.page = this.#nextPage ?? this.#model.page
      tellFailure(failure)
    } else {
      this.noMore = noMore
      this.isEmpty = isEmpty
    }
    this.updateWidget()
    LogUtil.log({
      tag: 'ListState',
      msg: `--- update status success = ${this.success}, noMore = ${noMore}, empty = ${isEmpty}`,
    })
  }

  onDataLoaded(result: R): void {
    if (this.isDisposed) return
    this.items = this.#itemsOf(result)
    this.#isOfAccount = LoginHelper.isAccountLogin
    this.#isComplete = false
    this.#options.onDataLoaded?.(result)
  }

  onLoadedMoreData(result: R): void {
    if (this.isDisposed) return
    this.items = [...this.items, ...this.#itemsOf(result)]
    this.#options.onLoadedMoreData?.(result)
  }

  onNoMoreData(): void {
    this.#isComplete = true
  }

  onLoadedFailed(page: number): void {
    if (!this.isDisposed) this.#options.onLoadedFailed?.(page)
  }

  #itemsOf(result: R): T[] {
    return this.#model.itemsOf(result).filter((item) => item !== null)
  }
}
