import type { HttpResult } from '#common/http/HttpResult.ts'
import { BaseModel } from './BaseModel.ts'

interface Options<Item> {
  /** An answer without items is still a first page to show. */
  showsEmptyList?: boolean
  /** A short first page is no end: the next one is looked for at once. */
  untilEmpty?: boolean
  /** Tells items apart, for lists that grow at their top while the fan reads on; null for one that is like no other. */
  keyOf?: (item: Item) => string | number | null
}

/**
 * Declares the model of a list that the server pages. `itemsOf` finds the items in an answer. Also after a short page
 * the fan's next arrival at the end asks for one more, so a request must answer nothing beyond the last one.
 */
export function pagedList<T, Item>(
  request: (page: number, size: number) => Promise<HttpResult<T>>,
  itemsOf: (data: T) => readonly (Item | null)[] | null,
  { showsEmptyList = false, untilEmpty = false, keyOf }: Options<Item> = {},
) {
  return class extends BaseModel<HttpResult<T>> {
    override readonly untilEmpty = untilEmpty
    readonly keyOf = keyOf

    itemsOf({ data }: HttpResult<T>): readonly (Item | null)[] {
      return (data === null ? null : itemsOf(data)) ?? []
    }

    protected onLoadData(page: number, size: number) {
      return request(page, size)
    }

    protected isDataLoadFailed({ success }: HttpResult<T>) {
      return !success
    }

    protected isDataEmpty({ data }: HttpResult<T>, page: number) {
      if (data === null) return true
      return itemsOf(data)?.length === 0 && !(showsEmptyList && page === 1)
    }

    protected isDataNotFullPage({ data }: HttpResult<T>, size: number) {
      const items = data === null ? null : itemsOf(data)
      return items !== null && items.length < size
    }
  }
}
