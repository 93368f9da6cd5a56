import { LogUtil } from '#system/utils/LogUtil.ts'

export const pageSize = 10

export interface LoadState {
  success?: boolean
  noMore?: boolean
  isEmpty?: boolean
}

/** Hears every outcome of a load. */
export interface BindModelView<R> {
  updateWidget(): void
  updateRefreshState(state: LoadState): void
  onDataLoaded(result: R): void
  onLoadedMoreData(result: R): void
  onNoMoreData(): void
  onLoadedFailed(): void
}

/** Pages through server data, one load at a time; holds no items itself. */
export abstract class BaseModel<R> {
  readonly view: BindModelView<R>
  isLoading = false
  /** The next page to fetch. */
  page = 1

  constructor(view: BindModelView<R>) {
    this.view = view
  }

  protected abstract onLoadData(page: number, size: number | null): Promise<R>
  protected abstract isDataLoadFailed(result: R): boolean
  protected abstract isDataEmpty(result: R): boolean
  protected abstract isDataNotFullPage(result: R, size: number): boolean

  /** Does nothing while another load runs. */
  async load({ page = 1, size = null }: { page?: number; size?: number | null } = {}): Promise<void> {
    if (this.isLoading) return
    this.isLoading = true
    this.view.updateWidget()
    if (page === 1) this.page = 1

    let result: R | null = null
    try {
      result = await this.onLoadData(page, size)
    } catch (error) {
      LogUtil.error({ tag: this.constructor.name, msg: `load(), ${error}` })
    }
    this.isLoading = false
    LogUtil.log({ tag: this.constructor.name, msg: `load data = ${page}` })

    if (result === null || this.isDataLoadFailed(result)) {
      this.view.onLoadedFailed()
      this.view.updateRefreshState({ success: false, noMore: false, isEmpty: true })
      return
    }
    const empty = this.isDataEmpty(result)
    if (page === 1) {
      this.view.onDataLoaded(result)
      if (empty) this.view.updateRefreshState({ success: true, noMore: false, isEmpty: true })
      else this.view.updateRefreshState({ success: true, noMore: this.isDataNotFullPage(result, pageSize) })
    } else if (empty) {
      this.view.onNoMoreData()
      this.view.updateRefreshState({ success: true, noMore: true, isEmpty: false })
      LogUtil.log({ tag: this.constructor.name, msg: '--- no more data ---' })
    } else {
      this.view.onLoadedMoreData(result)
      this.view.updateRefreshState({ success: true, noMore: false, isEmpty: false })
    }
    if (empty) return
    this.page++
    if (page === 1) LogUtil.log({ tag: this.constructor.name, msg: `-- on load finished + ${this.page}` })
  }
}
