import { ChangeNotifier, RefreshController, ScrollController } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { type BaseModel, type BindModelView, type LoadState, pageSize } from './BaseModel.ts'

export interface RefreshLoadOptions<R, M extends BaseModel<R> = BaseModel<R>> {
  /** A new model bound to this view. */
  onCreateModel(view: BindModelView<R>): M
  /** Page 1 is there; it may be empty. */
  onDataLoaded?(result: R): void
  onLoadedMoreData?(result: R): void
  onNoMoreData?(): void
  onLoadedFailed?(page: number): void
  /** Runs before each refresh, whether the fan pulls the list or tries again. */
  onRefreshAction?(): void
  /** Runs before each load of more. */
  onLoadMoreAction?(): void
  scrollController?: ScrollController
}

/** What a list page knows about its loading. `RefreshLayout` shows it; whoever owns it starts the first load. */
export class BaseRefreshLoadState<R, M extends BaseModel<R> = BaseModel<R>>
  extends ChangeNotifier
  implements BindModelView<R>
{
  noMore = false
  success = true
  /** Nothing is to be shown: at the start, after an empty page 1 and after a failure. */
  isEmpty = true
  /** The last load failed because the fan closed the login that it led to. */
  isLoginClosed = false
  readonly refreshController = new RefreshController()
  readonly scrollController: ScrollController
  readonly #options: RefreshLoadOptions<R, M>
  #model: M | null = null

  constructor(options: RefreshLoadOptions<R, M>) {
    super()
    this.#options = options
    this.scrollController = options.scrollController ?? new ScrollController()
  }

  getModel(): M {
    this.#model ??= this.#options.onCreateModel(this)
    return this.#model
  }

  refresh = (): Promise<void> => {
    this.#options.onRefreshAction?.()
    return this.getModel().load({ page: 1, size: pageSize })
  }

  loadMore = (): Promise<void> => {
    this.#options.onLoadMoreAction?.()
    const model = this.getModel()
    return model.load({ page: model.page, size: pageSize })
  }

  updateWidget(): void {
    this.notifyListeners()
  }

  updateRefreshState({
    success = true,
    noMore = false,
    isEmpty = false,
    isLoginClosed = false,
  }: LoadState): void {
    if (this.isDisposed) return
    // Also ends the load that a refresh has overtaken.
    this.refreshController.finishLoad()
    this.success = success
    this.noMore = noMore
    this.isEmpty = isEmpty
    this.isLoginClosed = isLoginClosed
    this.updateWidget()
    LogUtil.log({
      tag: 'BaseRefreshLoadState',
      msg: `--- update status success = ${success}, noMore = ${noMore}, empty = ${isEmpty}`,
    })
  }

  // A load may answer after its page has gone; nobody is there to hear it.

  onDataLoaded(result: R): void {
    if (!this.isDisposed) this.#options.onDataLoaded?.(result)
  }

  onLoadedMoreData(result: R): void {
    if (!this.isDisposed) this.#options.onLoadedMoreData?.(result)
  }

  onNoMoreData(): void {
    if (!this.isDisposed) this.#options.onNoMoreData?.()
  }

  onLoadedFailed(page: number): void {
    if (!this.isDisposed) this.#options.onLoadedFailed?.(page)
  }
}
