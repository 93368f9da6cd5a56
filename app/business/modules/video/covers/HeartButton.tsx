import { useRef } from 'react'
import { useRecord } from '#platform'
import { CoverButton } from './CoverButton.tsx'
import styles from './covers.module.css'
import type { VideoPlayerControlState } from './VideoPlayerControlState.ts'

/** Likes the video or takes it back, over the number of likes. */
export function HeartButton({ cover }: { cover: VideoPlayerControlState }) {
  const { thumbNum } = useRecord(cover.player.itemBean)
  const heart = useRef<HTMLDivElement>(null)
  const tap = () => {
    if (!cover.isCollected) {
      heart.current?.animate(
        { scale: [0.4, 1] },
        { duration: 300, easing: 'cubic-bezier(.68,-.55,.265,1.55)' },
      )
    }
    void cover.onClickCollect()
  }
  return (
    <div className={styles.counted}>
      <div ref={heart}>
        <CoverButton
          image={cover.isCollected ? 'heart_select' : 'icon_unselect'}
          width={39.5}
          label={cover.isCollected ? '取消喜欢' : '喜欢'}
          onClick={tap}
        />
      </div>
      {thumbNum}
    </div>
  )
}
