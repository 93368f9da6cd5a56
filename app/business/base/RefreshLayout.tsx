import type { ReactNode } from 'react'
import { ErrorRetryWidget } from '#common/ui/holder/ErrorRetryWidget.tsx'
import { LoadingWidget } from '#common/ui/holder/LoadingWidget.tsx'
import { QuillfernFooter } from '#common/ui/refresh/QuillfernFooter.tsx'
import { QuillfernHeader } from '#common/ui/refresh/QuillfernHeader.tsx'
import { type RefreshFooter, type RefreshHeader, RefreshList, useNotifier } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import type { BaseRefreshLoadState } from './BaseRefreshLoadState.ts'

interface Props<R> {
  state: BaseRefreshLoadState<R>
  /** The list's sections. */
  buildRefreshContent(): ReactNode
  getLoadingWidget?(): ReactNode
  getEmptyWidget?(): ReactNode
  buildHeader?(isLoading: boolean): RefreshHeader
  buildFooter?(flags: { success: boolean; noMore: boolean }): RefreshFooter
  /** Without it the list can't be pulled. */
  isNeedRefresh?: boolean
}

/** A list page that loads, failed, is empty or shows its list: always one of the four. */
export function RefreshLayout<R>({
  state,
  buildRefreshContent,
  getLoadingWidget = () => <LoadingWidget />,
  getEmptyWidget = () => null,
  buildHeader = (isLoading) => new QuillfernHeader(isLoading),
  buildFooter = (flags) => new QuillfernFooter(flags),
  isNeedRefresh = true,
}: Props<R>) {
  LogUtil.log({ tag: 'RefreshLayout', msg: '---- update widget ----' })
  const { success, noMore, isEmpty } = useNotifier(state)
  const { isLoading } = state.getModel()

  if (isLoading && isEmpty) return getLoadingWidget()
  if (!success) return <ErrorRetryWidget retryCallback={state.refresh} />
  if (isEmpty) return getEmptyWidget()
  return (
    <div style={{ height: '100%', paddingBottom: ScreenUtil.bottomBarHeight }}>
      <RefreshList
        scrollController={state.scrollController}
        controller={state.refreshController}
        header={buildHeader(isLoading)}
        footer={buildFooter({ success, noMore })}
        onRefresh={isNeedRefresh ? state.refresh : null}
        onLoad={state.loadMore}
      >
        {buildRefreshContent()}
      </RefreshList>
    </div>
  )
}
