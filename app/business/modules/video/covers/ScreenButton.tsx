import { useNotifier } from '#platform'
import { CoverButton } from './CoverButton.tsx'
import styles from './covers.module.css'
import type { FullScreenCoverState } from './FullScreenCoverState.ts'

/** Turns the screen, and back. */
export function ScreenButton({ cover, size }: { cover: FullScreenCoverState; size: number }) {
  const isFull = useNotifier(cover, () => cover.isFullScreen())
  return (
    <CoverButton
      image={isFull ? 'video_min_screen_ic' : 'video_full_screen_ic'}
      width={size}
      label={isFull ? '退出全屏' : '全屏'}
      className={styles.screen}
      onClick={() => cover.onClickChangeScreenButton()}
    />
  )
}
