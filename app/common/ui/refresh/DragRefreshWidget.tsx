import { type ReactNode, useState } from 'react'
import { RefreshController, RefreshList, type ScrollController } from '#platform'
import { LogUtil } from '#system/utils/LogUtil.ts'
import { LoadRet } from './LoadRet.ts'
import { QuillfernFooter } from './QuillfernFooter.tsx'
import { QuillfernHeader } from './QuillfernHeader.tsx'

interface Props {
  slivers?: ReactNode
  refreshCallback?: () => Promise<LoadRet>
  /** Runs when the fan arrives at the end. After `hasMore` false it rests until the next refresh. */
  loadMoreCallback?: () => Promise<LoadRet>
  refreshController?: RefreshController
  scrollController?: ScrollController
  /** For lists that begin under the status bar. */
  addStatusHeight?: boolean
  isFirstRefresh?: boolean
  /** There is never more to load, though the owner may want to hear of every arrival at the end. */
  isComplete?: boolean
  isFooterUseBackground?: boolean
  isUseColorLoading?: boolean
}

/** A list with the app's header and footer whose owner answers how each step went. */
export function DragRefreshWidget({
  slivers,
  refreshCallback,
  loadMoreCallback,
  refreshController,
  scrollController,
  addStatusHeight = false,
  isFirstRefresh = false,
  isComplete = false,
  isFooterUseBackground = false,
  isUseColorLoading = true,
}: Props) {
  const [controller] = useState(() => refreshController ?? new RefreshController())
  const [isRefreshing, setRefreshing] = useState(false)
  const [last, setLast] = useState(() => new LoadRet())

  const onRefresh = async () => {
    if (!refreshCallback) return
    setRefreshing(true)
    const result = await answer(refreshCallback, '_onRefresh')
    setRefreshing(false)
    setLast(result)
    controller.resetLoadState()
    controller.finishRefresh({ success: result.success, noMore: !result.hasMore })
  }
  const onLoad = async () => {
    if (!loadMoreCallback) return
    const result = await answer(loadMoreCallback, '_onLoadMore')
    setLast(result)
    controller.finishLoad({ success: result.success, noMore: !result.hasMore })
  }

  return (
    <RefreshList
      header={
        addStatusHeight
          ? QuillfernHeader.withStatusBar(isRefreshing, { isUseColorLoading })
          : new QuillfernHeader(isRefreshing, { isUseColorLoading })
      }
      footer={
        new QuillfernFooter({
          isUseBackground: isFooterUseBackground,
          noMore: !last.hasMore || isComplete,
          success: last.success,
        })
      }
      onRefresh={onRefresh}
      onLoad={onLoad}
      controller={controller}
      scrollController={scrollController}
      firstRefresh={isFirstRefresh}
    >
      {slivers}
    </RefreshList>
  )
}

/** A callback that throws counts as a success with more to come. */
async function answer(callback: () => Promise<LoadRet>, name: string): Promise<LoadRet> {
  try {
    return await callback()
  } catch (error) {
    LogUtil.error({ tag: '_DragRefreshWidgetState', msg: `${name}(), error:${error}` })
    return new LoadRet()
  }
}
