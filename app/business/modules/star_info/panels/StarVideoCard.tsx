/*
 * Draws a tappable card: a cover of 128 by 176, with marks laid over it, above one block of text.
 * The video is read through `useRecord`, while the text and the tap come from the caller. The play
 * picture appears where `videoBadge` gives nothing for the video, so badge and play mark do not
 * meet on one cover.
 */
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { videoBadge } from '#business/ui/video/videoBadge.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { useRecord } from '#platform'
import { StarInfoFont } from '../StarInfoFont.ts'
import styles from './StarVideoCard.module.css'

interface Props {
  video: VideoItemBean
  text: string | null
  onTap: () => void
}

/** A star's video with its likes and two lines of text. */
export function StarVideoCard({ video, text, onTap }: Props) {
  const { thumbNum } = useRecord(video)
  // The count is text, so "0" would pass a plain truth test; null, "" and "0" each leave the likes
  // out.
  const hasLikes = thumbNum !== null && thumbNum !== '' && thumbNum !== '0'
  return (
    <button type="button" className={styles.card} onClick={onTap}>
      <VideoCover video={video} width={128} height={176} tagScale={0.7}>
        {hasLikes && (
          <span className={styles.likes} style={StarInfoFont.highlightsThumb}>
            {thumbNum}赞
          </span>
        )}
        {!videoBadge(video) && <Picture name="star_info_play" width={16} className={styles.play} />}
      </VideoCover>
      <span className={styles.text} style={StarInfoFont.highlightsDesc}>
        {text}
      </span>
    </button>
  )
}
