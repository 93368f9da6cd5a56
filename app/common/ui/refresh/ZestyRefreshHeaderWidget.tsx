import type { RefreshMode } from '#platform'
import { K } from '#resources/lang/K.ts'
import { Picture } from '../Picture.tsx'
import { BottomLoadingWidget } from './BottomLoadingWidget.tsx'
import styles from './ZestyRefreshHeaderWidget.module.css'

interface Props {
  /** The page is loading already, and says so in the words of the footer. */
  isLoading: boolean
  /** Violet on white pages, else white for pictures. */
  isUseColorLoading: boolean
  refreshState: RefreshMode
  /** Letting go now would refresh. */
  isOverDistance: boolean
}

/** Tells a fan who pulls a list what happens next. */
export function ZestyRefreshHeaderWidget({
  isLoading,
  isUseColorLoading,
  refreshState,
  isOverDistance,
}: Props) {
  if (isLoading) {
    return <BottomLoadingWidget noMore={false} success loadState={null} isUseBackground={false} />
  }
  const isFinished = refreshState === 'refreshed' || refreshState === 'done'
  const icon = isFinished ? 'icon_refreshcomplete' : 'icon_refreshing'
  return (
    <div className={`${styles.row} ${isUseColorLoading ? '' : styles.white}`}>
      <Picture name={`${icon}_${isUseColorLoading ? 'color' : 'white'}`} width={18} />
      {text()}
    </div>
  )

  function text(): string {
    if (isFinished) return K.refresh_finished
    if (refreshState === 'refresh' || refreshState === 'armed') return K.refreshing
    return isOverDistance && refreshState !== 'inactive' ? K.release_to_refresh : K.pull_to_refresh
  }
}
