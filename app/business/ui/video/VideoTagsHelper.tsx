import type { CSSProperties } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './VideoTagsHelper.module.css'
import { videoBadge } from './videoBadge.ts'
import { videoLabel } from './videoLabel.ts'

interface Props {
  video: VideoItemBean | null
  /** Makes both tags smaller. */
  scale?: number
}

/** The tags in the upper corners of a video's cover; lies over whatever positioned box holds it. */
export function VideoTagsHelper({ video, scale = 1 }: Props) {
  const badge = videoBadge(video)
  const label = video && videoLabel(video)
  if (!badge && !label) return null
  return (
    <div className={styles.tags} style={{ '--scale': scale } as CSSProperties}>
      {badge && <Picture {...badge} className={styles.badge} />}
      {label && (
        <span className={styles.label} style={{ backgroundImage: label.colour }}>
          {label.text}
        </span>
      )}
    </div>
  )
}
