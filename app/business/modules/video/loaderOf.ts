import type { PageLoader } from '#business/base/GrowingPager.ts'
import type { ListState } from '#business/base/ListState.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'

/** For a pager of a list's videos: goes on with those that the list has had since, and then with its next page. */
export function loaderOf<R>(list: ListState<VideoItemBean, R>): PageLoader<VideoItemBean> {
  let shown = list.items
  // Another fan's list begins anew, and is then shorter than the pager.
  const isBehind = () => list.items.length <= shown.length && list.success && !list.noMore && !list.isDisposed
  return async () => {
    const known = new Set(shown.map(({ videoId }) => videoId))
    const findNew = () => list.items.filter(({ videoId }) => !known.has(videoId))
    if (findNew().length === 0) {
      do await list.getModel().loadMore({ isAsked: false })
      while (isBehind())
      if (list.failure && !list.noMore) return list.failure
    }
    shown = [...shown, ...findNew()]
    return shown
  }
}
