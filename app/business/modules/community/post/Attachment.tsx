/*
 * Draws one attachment as a button and leaves the opening to its caller through onClick. Videos
 * and pictures share the layout; isVideo alone decides the spoken label and the play mark.
 */
import type { AttachmentItemBean } from '#business/bean/community/AttachmentItemBean.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './Attachment.module.css'

interface Props {
  file: AttachmentItemBean
  width?: number
  height?: number
  radius?: number
  onClick: () => void
}

/** A picture to tap, or a video's cover with a play mark. */
export function Attachment({ file, width = 140, height = 140, radius = 4, onClick }: Props) {
  // The loading size is half the shorter side: 140 by 100 gives 50.
  return (
    <button
      type="button"
      className={styles.tile}
      onClick={onClick}
      aria-label={file.isVideo ? '播放视频' : '查看大图'}
    >
      <ImageExt
        url={file.picture}
        width={width}
        height={height}
        radius={radius}
        loadingDefaultSize={Math.min(width, height) / 2}
      />
      {file.isVideo && <Picture name="home_page_play_ic" width={40} className={styles.play} />}
    </button>
  )
}
