/*
 * Draws a list page from its load state. useNotifier subscribes to the state and hands over its
 * flags, and from them the component decides whether the list's own content or a holder is drawn.
 * A holder goes either alone on the page or inside the RefreshList, below the header.
 */
import type { ReactNode } from 'react'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { LoginFirstWidget } from '#common/ui/holder/LoginFirstWidget.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { type RefreshFooter, type RefreshHeader, RefreshList, useNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import type { BaseRefreshLoadState } from './BaseRefreshLoadState.ts'

interface Props<R> {
  state: BaseRefreshLoadState<R>
  /** The list's sections. */
  buildRefreshContent(): ReactNode
  /** Stays above the list, also while it loads, has failed or is empty. */
  header?: ReactNode
  getLoadingWidget?(): ReactNode
  getEmptyWidget?(): ReactNode
  buildHeader?(isLoading: boolean): RefreshHeader
  /**
   * Asked only while there is content; null leaves the list without a footer.
   */
  buildFooter?(flags: { success: boolean; noMore: boolean }): RefreshFooter | null
  /** Without it the list can't be pulled. */
  isNeedRefresh?: boolean
}

/** A list page that loads, failed, is empty or shows its list: always one of the four. */
export function RefreshLayout<R>({
  state,
  buildRefreshContent,
  header = null,
  getLoadingWidget = () => <LoadingWidget />,
  getEmptyWidget = () => null,
  buildHeader = (isLoading) => new QuillfernHeader(isLoading),
  buildFooter = (flags) => new QuillfernFooter(flags),
  isNeedRefresh = true,
}: Props<R>) {
  LogUtil.log({ tag: 'RefreshLayout', msg: '---- update widget ----' })
  const { success, noMore, isEmpty } = useNotifier(state)
  const { isLoading } = state.getModel()

  const hasContent = success && !isEmpty
  const buildHolder = () => {
    // Comes first, so that a load over an empty list shows as loading, whatever the last one ended
    // with.
    if (isLoading && isEmpty) return getLoadingWidget()
    // Holders are drawn only without content, so success can only mean an empty list here.
    if (success) return getEmptyWidget()
    if (state.isLoginClosed) return <LoginFirstWidget onLogin={state.refresh} />
    return <ErrorRetryWidget retryCallback={state.refresh} />
  }
  // Without a header the holder replaces the whole list, and there is nothing to pull. With one,
  // the RefreshList stays around it, so a pull still refreshes, but onLoad is null until there is
  // content.
  if (!hasContent && header === null) return buildHolder()
  return (
    <RefreshList
      scrollController={state.scrollController}
      controller={state.refreshController}
      header={buildHeader(isLoading)}
      footer={hasContent ? buildFooter({ success, noMore }) : null}
      onRefresh={isNeedRefresh ? state.refresh : null}
      onLoad={hasContent ? state.loadMore : null}
    >
      {header}
      {hasContent ? buildRefreshContent() : buildHolder()}
    </RefreshList>
  )
}
