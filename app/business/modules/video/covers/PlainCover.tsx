import type { ReactNode } from 'react'
import { useNotifier } from '#platform'
import { BackButton } from './BackButton.tsx'
import { CoverFrame } from './CoverFrame.tsx'
import styles from './covers.module.css'
import type { PausedCoverState } from './PausedCoverState.ts'
import plain from './PlainCover.module.css'
import { PlayButton } from './PlayButton.tsx'
import { ProgressRow } from './ProgressRow.tsx'

/** What the ordinary and the topic cover share: shades, way back, progress, and a play button while paused. */
export function PlainCover({ cover, children }: { cover: PausedCoverState; children?: ReactNode }) {
  const isVisible = useNotifier(cover, ({ coverVisible }) => coverVisible)
  return (
    <CoverFrame cover={cover}>
      <div className={`${styles.shadeBelow} ${plain.below}`} />
      <div className={`${styles.shadeAbove} ${plain.above}`} />
      {isVisible && (
        <div className={styles.centre}>
          <PlayButton cover={cover} />
        </div>
      )}
      <ProgressRow cover={cover} />
      <BackButton cover={cover} className={plain.back} />
      {children}
    </CoverFrame>
  )
}
