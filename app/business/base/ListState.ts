import type { HttpResult } from '#common/http/HttpResult.ts'
import { tellFailure } from '#common/http/tellFailure.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { Login } from '#login'
import { ChangeNotifier, ScrollController } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import type { BaseModel, BindModelView, LoadState } from './BaseModel.ts'

/** Pages through the server's data and finds the items in an answer, as every `pagedList` does. */
export interface ListModel<T, R> extends BaseModel<R> {
  itemsOf(result: R): readonly (T | null)[]
  keyOf?: (item: T) => string | number | null
}

/** So many pages that bring nothing new are passed over at a time. */
const patience = 10

interface Options<R> {
  /** Page 1 is there; it may be empty. */
  onDataLoaded?(result: R): void
  onLoadedMoreData?(result: R): void
  /** Runs before the list begins anew for a fan: they pull it, try again, or have just logged in. */
  onRefreshAction?(): void
  /** Runs whenever the fan arrives at the end. */
  onLoadMoreAction?(): void
  scrollController?: ScrollController
}

/**
 * A list's items and its paging; `ItemList` shows it. The page's `open` owns it and calls `refresh()` once. Each page that
 * comes puts a new array in place; a load that fails takes nothing away.
 */
export class ListState<T, R> extends ChangeNotifier implements BindModelView<R> {
  items: readonly T[] = []
  noMore = false
  /** Nothing is to be shown: until page 1 has come, and after an empty one. */
  isEmpty = true
  /** Why the newest load brought nothing; null when it went well. */
  failure: HttpResult<unknown> | null = null
  readonly scrollController: ScrollController
  readonly #options: Options<R>
  readonly #model: ListModel<T, R>
  /** A fan with an account has seen the items. */
  #isOfAccount = false
  /** The newest page has brought nothing new. */
  #isKnown = false

  constructor(Model: new (view: BindModelView<R>) => ListModel<T, R>, options: Options<R> = {}) {
    super()
    this.#options = options
    this.scrollController = options.scrollController ?? new ScrollController()
    this.#model = new Model(this)
    Login.fanChange.addListener(this.#onFan)
  }

  override dispose(): void {
    Login.fanChange.removeListener(this.#onFan)
    this.#model.dispose()
    super.dispose()
  }

  /** Likes and unlocked things are another fan's now. What an account has seen goes at once, a guest keeps their place. */
  readonly #onFan = () => {
    if (LoginHelper.uid === null) return
    if (this.#isOfAccount) {
      this.items = []
      this.isEmpty = true
      this.#model.forget()
    }
    this.#isOfAccount = LoginHelper.isAccountLogin
    this.#options.onRefreshAction?.()
    void this.reload()
  }

  get success(): boolean {
    return this.failure === null
  }

  getModel(): ListModel<T, R> {
    return this.#model
  }

  /** Begins anew with page 1, as the fan wishes. */
  refresh = (): Promise<void> => {
    this.#options.onRefreshAction?.()
    return this.#model.load()
  }

  loadMore = async (): Promise<void> => {
    this.#options.onLoadMoreAction?.()
    for (let page = 0; page < patience; page++) {
      this.#isKnown = false
      await this.#model.loadMore()
      if (!this.#isKnown || !this.success) return
    }
  }

  /** Brings what stands here up to date. The fan keeps their place, and hears of no failure. */
  reload = (): Promise<void> => this.#model.reload()

  /** The server has them no more. They go at once, as the list may not be had again. */
  remove(...items: T[]): Promise<void> {
    this.items = this.#without(items, this.items)
    this.updateWidget()
    return this.reload()
  }

  updateWidget(): void {
    this.notifyListeners()
  }

  updateRefreshState({ noMore = false, isEmpty = false, failure = null, isAsked }: LoadState): void {
    if (this.isDisposed) return
    this.failure = failure
    if (failure === null) {
      this.noMore = noMore
      this.isEmpty = isEmpty
    } else if (isAsked && !this.isEmpty) tellFailure(failure)
    this.updateWidget()
    LogUtil.log({
      tag: 'ListState',
      msg: `--- update status success = ${this.success}, noMore = ${this.noMore}, empty = ${this.isEmpty}`,
    })
  }

  onDataLoaded(result: R): void {
    if (this.isDisposed) return
    const items = this.#itemsOf(result)
    this.#isKnown = this.#without(this.items, items).length === 0
    this.items = items
    this.#isOfAccount ||= LoginHelper.isAccountLogin
    this.#options.onDataLoaded?.(result)
  }

  onLoadedMoreData(result: R): void {
    if (this.isDisposed) return
    // What others have added meanwhile has moved the last ones on to this page.
    const more = this.#without(this.items, this.#itemsOf(result))
    this.#isKnown = more.length === 0
    this.items = [...this.items, ...more]
    this.#options.onLoadedMoreData?.(result)
  }

  onLoadedFailed(): void {}

  #itemsOf(result: R): T[] {
    return this.#model.itemsOf(result).filter((item) => item !== null)
  }

  #without(known: readonly T[], items: readonly T[]): T[] {
    const keyOf = (item: T) => this.#model.keyOf?.(item) ?? item
    const keys = new Set(known.map(keyOf))
    return items.filter((item) => !keys.has(keyOf(item)))
  }
}
