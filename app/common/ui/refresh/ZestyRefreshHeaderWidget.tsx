import type { RefreshMode } from '#platform'
import { K } from '#resources/lang/K.ts'
import { Picture } from '../Picture.tsx'
import motion from '../turning.module.css'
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
  const isRefreshing = refreshState === 'refresh' || refreshState === 'armed'
  const icon = isFinished ? 'icon_refreshcomplete' : 'icon_refreshing'
  const look = isUseColorLoading ? 'color' : 'white'
  return (
    <div className={`${styles.row} ${styles[look]}`}>
      <Picture name={`${icon}_${look}`} width={18} className={isRefreshing ? motion.turning : undefined} />
      {text()}
    </div>
  )

  function text(): string {
    if (isFinished) return K.refresh_finished
    if (isRefreshing) return K.refreshing
    return isOverDistance && refreshState !== 'inactive' ? K.release_to_refresh : K.pull_to_refresh
  }
}
