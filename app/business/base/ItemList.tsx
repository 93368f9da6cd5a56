import type { ReactNode } from 'react'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { type RefreshHeader, RefreshList, useNotifier } from '#platform'
import { AnswerFailure } from './answer/AnswerFailure.tsx'
import { Cards, type Look } from './Cards.tsx'
import type { ListState } from './ListState.ts'

interface Props<T, R> extends Look<T> {
  list: ListState<T, R>
  /** Stands in place of a list without items. Where there is always something to show, the fan can try again. */
  empty?: ReactNode
  /** Stands above the cards and scrolls with them. */
  above?: ReactNode
  /** Like `above`, but also there while the list loads, has failed or is empty. */
  header?: ReactNode
  /** What a pull shows; null for a list that can't be pulled. */
  pull?: RefreshHeader | null
}

/**
 * A list that refreshes and pages, however long, in one column, several, or two staggered ones. It loads, has failed, is
 * empty or shows its cards: always one of the four.
 */
export function ItemList<T, R>({ list, empty, above, header = null, pull, ...look }: Props<T, R>) {
  const { items, success, noMore, isEmpty } = useNotifier(list)
  if (isEmpty && header === null) return <Holder list={list} empty={empty} />
  return (
    <RefreshList
      scrollController={list.scrollController}
      header={pull ?? new QuillfernHeader(list.getModel().isLoading)}
      footer={!isEmpty && items.length > 0 ? new QuillfernFooter({ success, noMore }) : null}
      onRefresh={pull === null ? null : list.refresh}
      onLoad={isEmpty ? null : list.loadMore}
    >
      {header}
      {isEmpty ? (
        <Holder list={list} empty={empty} />
      ) : (
        <>
          {above}
          {items.length > 0 ? (
            <Cards items={items} keyOf={list.getModel().keyOf} scroller={list.scrollController} {...look} />
          ) : (
            empty
          )}
        </>
      )}
    </RefreshList>
  )
}

/** Stands in place of a list that has nothing to show. */
function Holder<T, R>({ list, empty }: Pick<Props<T, R>, 'list' | 'empty'>) {
  // Where nothing is said of an empty list, nothing moves either while it is looked at again.
  if (empty === false && list.success && list.noMore) return null
  if (list.getModel().isLoading) return <LoadingWidget />
  if (list.success && empty !== undefined) return empty
  return <AnswerFailure answer={list} retry={list.refresh} />
}
