import type { PostOrder } from '#business/api/community/TopicApi.ts'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { HttpResult } from '#common/http/HttpResult.ts'

type Hooks<Data> = ConstructorParameters<typeof ListState<unknown, HttpResult<Data>>>[1]

/** Posts or comments in the order that the fan chose; one that can't be had gives way to the one that stands there. */
export class OrderedList<Item extends { id: number | null }, Data> extends ListState<Item, HttpResult<Data>> {
  tag: PostOrder = 'new'
  #shownTag = this.tag

  constructor(
    request: (tag: PostOrder, page: number) => Promise<HttpResult<Data>>,
    itemsOf: (data: Data) => readonly Item[] | null,
    { showsEmptyList = false, ...hooks }: Hooks<Data> & { showsEmptyList?: boolean } = {},
  ) {
    super(
      pagedList((page) => request(this.tag, page), itemsOf, {
        untilEmpty: true,
        showsEmptyList,
        keyOf: ({ id }) => id,
      }),
      hooks,
    )
  }

  choose = (tag: PostOrder): void => {
    if (tag === this.tag) return
    this.tag = tag
    void this.getModel().load()
  }

  override onDataLoaded(result: HttpResult<Data>): void {
    this.#shownTag = this.tag
    super.onDataLoaded(result)
  }

  override onLoadedFailed(): void {
    this.tag = this.#shownTag
  }
}
