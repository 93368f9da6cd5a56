import type { ReactNode } from 'react'
import styles from './covers.module.css'
import type { VideoPlayerControlState } from './VideoPlayerControlState.ts'

/** The whole video takes a tap; the controls lie above it. */
export function CoverFrame({ cover, children }: { cover: VideoPlayerControlState; children?: ReactNode }) {
  return (
    <div className={styles.cover}>
      <button
        type="button"
        className={styles.area}
        aria-label="视频画面"
        onClick={() => cover.onClickDisplayArea()}
      />
      {children}
    </div>
  )
}
