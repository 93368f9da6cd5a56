import { HttpResult } from '#common/http/HttpResult.ts'
import { LoginHelper } from '#common/login/LoginHelper.ts'
import { LogUtil } from '#system/utils/LogUtil.ts'

export const pageSize = 10

export interface LoadState {
  noMore?: boolean
  isEmpty?: boolean
  /** Why the load brought nothing; none when it went well. */
  failure?: HttpResult<unknown> | null
}

interface LoadOptions {
  page?: number
  last?: number
  size?: number | null
}

/** Hears every outcome of a load. */
export interface BindModelView<R> {
  updateWidget(): void
  updateRefreshState(state: LoadState): void
  onDataLoaded(result: R): void
  onLoadedMoreData(result: R): void
  onNoMoreData(): void
  onLoadedFailed(page: number): void
}

/** Pages through server data, one load at a time; holds no items itself. */
export abstract class BaseModel<R> {
  readonly view: BindModelView<R>
  isLoading = false
  /** The next page to fetch. */
  page = 1
  /**
   * How the list pages. Usually its footer takes a short first page for the last one, a refresh during a load is
   * dropped, and a failure takes the place of the list. With this, pages go on until one is EMPTY, a refresh begins
   * anew at once, and a failed load changes nothing.
   */
  readonly untilEmpty: boolean = false
  #running: Promise<void> | null = null
  #newest = 0

  constructor(view: BindModelView<R>) {
    this.view = view
  }

  protected abstract onLoadData(page: number, size: number | null): Promise<R>
  protected abstract isDataLoadFailed(result: R): boolean
  protected abstract isDataEmpty(result: R, page: number): boolean
  protected abstract isDataNotFullPage(result: R, size: number): boolean
  protected failureOf(result: R): HttpResult<unknown> {
    return result instanceof HttpResult ? result : new HttpResult()
  }

  /** Up to page `last` when given. While another load runs it only waits for that one's end. */
  load({ page = 1, last = page, size = null }: LoadOptions = {}): Promise<void> {
    const isRefused = this.isLoading && !(this.untilEmpty && page === 1)
    if (!isRefused || !this.#running) this.#running = this.#load(page, last, size)
    return this.#running
  }

  async #load(page: number, last: number, size: number | null): Promise<void> {
    const load = ++this.#newest
    this.isLoading = true
    this.view.updateWidget()
    if (page === 1 && !this.untilEmpty) this.page = 1

    const { token } = LoginHelper
    let results = await this.#ask(page, last, size)
    // Of requests that go out together only one waits for the login that all of them need.
    const isLoginOver = LoginHelper.token !== token
    if (!Array.isArray(results) && results.isLoginClosed && isLoginOver) {
      results = await this.#ask(page, last, size)
    }
    if (load !== this.#newest) return
    this.isLoading = false
    LogUtil.log({ tag: this.constructor.name, msg: `load data = ${page}` })

    if (Array.isArray(results)) {
      for (const [index, result] of results.entries()) this.#show(page + index, result)
      if (page === 1 && last === 1) this.#lookForEnd(results[0], size)
    } else {
      this.view.onLoadedFailed(page)
      this.view.updateRefreshState({ noMore: false, isEmpty: true, failure: results })
    }
  }

  /** Nobody scrolls in a short list. Without a look at the next page its footer would promise more for ever. */
  #lookForEnd(first: R, size: number | null): void {
    const hasFewerThan = (count: number) => this.isDataNotFullPage(first, count)
    if (this.untilEmpty && hasFewerThan(pageSize) && !hasFewerThan(1))
      void this.load({ page: this.page, size })
  }

  /** All of them, or why one failed. */
  async #ask(page: number, last: number, size: number | null): Promise<R[] | HttpResult<unknown>> {
    const results: R[] = []
    try {
      for (let next = page; next <= last; next++) {
        const result = await this.onLoadData(next, size)
        if (this.isDataLoadFailed(result)) return this.failureOf(result)
        results.push(result)
        if (this.isDataEmpty(result, next)) break
      }
      return results
    } catch (error) {
      LogUtil.error({ tag: this.constructor.name, msg: `load(), ${error}` })
      return new HttpResult()
    }
  }

  #show(page: number, result: R): void {
    const empty = this.isDataEmpty(result, page)
    if (page === 1) {
      this.page = empty ? 1 : 2
      this.view.onDataLoaded(result)
      if (empty) {
        this.view.updateRefreshState({ noMore: false, isEmpty: true })
        return
      }
      const noMore = !this.untilEmpty && this.isDataNotFullPage(result, pageSize)
      this.view.updateRefreshState({ noMore })
      LogUtil.log({ tag: this.constructor.name, msg: `-- on load finished + ${this.page}` })
    } else if (empty) {
      this.view.onNoMoreData()
      this.view.updateRefreshState({ noMore: true, isEmpty: false })
      LogUtil.log({ tag: this.constructor.name, msg: '--- no more data ---' })
    } else {
      this.page++
      this.view.onLoadedMoreData(result)
      this.view.updateRefreshState({ noMore: false, isEmpty: false })
    }
  }
}
