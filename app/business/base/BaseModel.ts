import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

export const pageSize = 10

export interface LoadState {
  noMore?: boolean
  isEmpty?: boolean
  /** Why the load brought nothing; none when it went well. */
  failure?: HttpResult<unknown> | null
  /** Somebody waits to hear of a failure. */
  isAsked?: boolean
}

/** Hears every outcome of a load. */
export interface BindModelView<R> {
  updateWidget(): void
  updateRefreshState(state: LoadState): void
  onDataLoaded(result: R): void
  onLoadedMoreData(result: R): void
  onLoadedFailed(): void
}

/**
 * Pages through server data; holds no items itself. A list begins anew with `load` or `reload`, at once, and goes on with
 * `loadMore`, one page at a time. Only the newest answer counts, and only success changes anything. A page without items
 * is the end, until the list begins anew.
 */
export abstract class BaseModel<R> {
  readonly view: BindModelView<R>
  /** The next page to ask for. */
  page = 1
  /** A short first page counts as the last one, unless the fan scrolls on. With this, the next one is looked for at once. */
  readonly untilEmpty: boolean = false
  #isComplete = false
  /** The last page that the list has, or that is on its way. */
  #last = 1
  #newest = 0
  /** Ends with the newest load; null while none runs. */
  #running: Promise<void> | null = null
  #end = () => {}
  /** What runs begins anew. */
  #isBeginning = false
  #isAsked = false

  constructor(view: BindModelView<R>) {
    this.view = view
  }

  protected abstract onLoadData(page: number, size: number): Promise<R>
  protected abstract isDataLoadFailed(result: R): boolean
  protected abstract isDataEmpty(result: R, page: number): boolean
  protected abstract isDataNotFullPage(result: R, size: number): boolean
  protected failureOf(result: R): HttpResult<unknown> {
    return result instanceof HttpResult ? result : new HttpResult()
  }

  get isLoading(): boolean {
    return this.#running !== null
  }

  /** Begins anew with page 1. Who waited for what was under way waits for this. */
  load(): Promise<void> {
    this.#isAsked = true
    return this.#start(1, 1, true)
  }

  /** Begins anew with all pages so far, in one step. Nobody has asked for it, so nobody hears of a failure. */
  reload(): Promise<void> {
    return this.#start(1, this.#isComplete ? Number.POSITIVE_INFINITY : this.#last, true)
  }

  /**
   * The next page: the one on its way, if there is one, and after a beginning that is under way. With `isAsked` false
   * the caller tells of a failure.
   */
  async loadMore({ isAsked = true } = {}): Promise<void> {
    while (this.#isBeginning) await this.#running
    if (this.#isComplete) return
    this.#isAsked ||= isAsked
    await (this.#running ?? this.#start(this.page, this.page, false))
  }

  /** The items are gone, and with them how far the list has come. */
  forget(): void {
    this.page = 1
    this.#last = 1
    this.#isComplete = false
  }

  /** The list has gone: what is under way is heard by nobody, and nothing more is asked for. */
  dispose(): void {
    this.#newest++
    this.#isComplete = true
    this.#isBeginning = false
    this.#end()
  }

  #start(page: number, last: number, isBeginning: boolean): Promise<void> {
    this.#running ??= new Promise((end) => {
      this.#end = end
    })
    const running = this.#running
    this.#isBeginning = isBeginning
    if (!isBeginning) this.#last = last
    void this.#load(++this.#newest, page, last)
    return running
  }

  async #load(load: number, page: number, last: number): Promise<void> {
    this.view.updateWidget()
    const { token } = LoginHelper
    let results = await this.#ask(load, page, last)
    // Of requests that go out together only one waits for the login that all of them need.
    const isLoginOver = LoginHelper.token !== token
    if (!Array.isArray(results) && results.isLoginClosed && isLoginOver) {
      results = await this.#ask(load, page, last)
    }
    if (load !== this.#newest) return
    const isAsked = this.#isAsked
    this.#running = null
    this.#isBeginning = false
    this.#isAsked = false
    this.#end()
    LogUtil.log({ tag: this.constructor.name, msg: `load data = ${page}` })

    if (Array.isArray(results)) {
      this.#show(page, results)
    } else {
      this.#last = Math.max(1, this.page - 1)
      this.view.onLoadedFailed()
      this.view.updateRefreshState({ failure: results, isAsked })
    }
  }

  /** All of them up to the end, or why one failed. */
  async #ask(load: number, page: number, last: number): Promise<R[] | HttpResult<unknown>> {
    const results: R[] = []
    try {
      for (let next = page; next <= last && load === this.#newest; next++) {
        const result = await this.onLoadData(next, pageSize)
        if (this.isDataLoadFailed(result)) return this.failureOf(result)
        results.push(result)
        if (this.#isEnd(result, next)) break
      }
      return results
    } catch (error) {
      LogUtil.error({ tag: this.constructor.name, msg: `load(), ${error}` })
      return new HttpResult()
    }
  }

  #show(first: number, results: readonly R[]): void {
    let isEmpty = false
    for (const [at, result] of results.entries()) {
      const page = first + at
      isEmpty = this.isDataEmpty(result, page)
      this.#isComplete = this.#isEnd(result, page)
      this.#last = page
      this.page = isEmpty ? page : page + 1
      if (page === 1) this.view.onDataLoaded(result)
      else if (!isEmpty) this.view.onLoadedMoreData(result)
    }
    const isShort = this.page === 2 && !this.#isComplete && this.isDataNotFullPage(results[0], pageSize)
    this.view.updateRefreshState({
      noMore: this.#isComplete || (isShort && !this.untilEmpty),
      isEmpty: isEmpty && this.page === 1,
    })
    LogUtil.log({ tag: this.constructor.name, msg: `-- on load finished + ${this.page}` })
    // Nobody scrolls in a short list: without a look at the next page its footer would promise more for ever.
    if (isShort && this.untilEmpty) void this.#start(2, 2, false)
  }

  #isEnd(result: R, page: number): boolean {
    return this.isDataEmpty(result, page) || this.isDataNotFullPage(result, 1)
  }
}
