import type { ReactNode } from 'react'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import type { RefreshHeader } from '#platform'
import { Cards, type Look } from './Cards.tsx'
import type { ListState } from './ListState.ts'
import { RefreshLayout } from './RefreshLayout.tsx'

interface Props<T, R> extends Look<T> {
  list: ListState<T, R>
  /** Stands in place of a list without items. */
  empty?: ReactNode
  /** Stands above the cards and scrolls with them. */
  above?: ReactNode
  /** Like `above`, but also there while the list loads, has failed or is empty. */
  header?: ReactNode
  /** What a pull shows; null for a list that can't be pulled. */
  pull?: RefreshHeader | null
}

/** A list that refreshes and pages, however long, in one column, several, or two staggered ones. */
export function ItemList<T, R>({ list, empty = null, above, header, pull, ...look }: Props<T, R>) {
  return (
    <RefreshLayout
      state={list}
      header={header}
      getEmptyWidget={() => empty}
      buildHeader={pull ? () => pull : undefined}
      buildFooter={(flags) => (list.items.length > 0 ? new QuillfernFooter(flags) : null)}
      isNeedRefresh={pull !== null}
      buildRefreshContent={() => (
        <>
          {above}
          {list.items.length > 0 ? (
            <Cards items={list.items} scroller={list.scrollController} {...look} />
          ) : (
            empty
          )}
        </>
      )}
    />
  )
}
