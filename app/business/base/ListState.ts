import { KToast } from '#common/ui/toast/KToast.ts'
import { K } from '#resources/lang/K.ts'
import { type BaseModel, type BindModelView, type LoadState, pageSize } from './BaseModel.ts'
import { BaseRefreshLoadState, type RefreshLoadOptions } from './BaseRefreshLoadState.ts'

/** Pages through the server's data and finds the items in an answer, as every `pagedList` does. */
export interface ListModel<T, R> extends BaseModel<R> {
  itemsOf(result: R): readonly (T | null)[]
}

/**
 * A list's items and its paging; `ItemList` shows it. The page's `open` owns it and calls `refresh()` once. Every load
 * puts a new array in place.
 */
export class ListState<T, R> extends BaseRefreshLoadState<R, ListModel<T, R>> {
  items: readonly T[] = []
  /** The page that came next before the reload under way. */
  #nextPage: number | null = null

  constructor(
    Model: new (view: BindModelView<R>) => ListModel<T, R>,
    options: Omit<RefreshLoadOptions<R>, 'onCreateModel'> = {},
  ) {
    super({ ...options, onCreateModel: (view) => new Model(view) })
  }

  /**
   * Loads all pages that stand here again and shows them in one step: the fan keeps their place. A failure changes
   * nothing.
   */
  reload = async (): Promise<void> => {
    const model = this.getModel()
    this.#nextPage = model.page
    await model.load({ last: Math.max(1, model.page - 1), size: pageSize })
    this.#nextPage = null
  }

  override onDataLoaded(result: R): void {
    if (!this.isDisposed) this.items = this.#itemsOf(result)
    super.onDataLoaded(result)
  }

  override onLoadedMoreData(result: R): void {
    if (!this.isDisposed) this.items = [...this.items, ...this.#itemsOf(result)]
    super.onLoadedMoreData(result)
  }

  /** A failure takes the place of the list; during a reload, and in lists that page `untilEmpty`, it changes nothing. */
  override updateRefreshState(state: LoadState): void {
    const model = this.getModel()
    const hasFailed = state.success === false
    const keepsItems = hasFailed && !this.isEmpty && (model.untilEmpty || this.#nextPage !== null)
    if (!keepsItems) {
      super.updateRefreshState(state)
      return
    }
    model.page = this.#nextPage ?? model.page
    if (!state.isLoginClosed && !this.isDisposed) KToast.show(K.server_error_tip)
    super.updateRefreshState({ noMore: this.noMore })
  }

  #itemsOf(result: R): T[] {
    return this.getModel()
      .itemsOf(result)
      .filter((item) => item !== null)
  }
}
