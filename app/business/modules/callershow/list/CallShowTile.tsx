/*
 * Draws one caller show as a button: its cover, a caption with likes and, on top, the ringing call
 * or the 试看 mark where they apply. All of it follows from the video's record and the index, and a
 * tap hands both back to the list, which opens the pager with them.
 */
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { videoLabel } from '#business/ui/video/videoLabel.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { useRecord } from '#platform'
import { facePosition, isShort } from '../callShowLook.ts'
import styles from './CallShowTile.module.css'

interface Props {
  video: VideoItemBean
  index: number
  onTap: (video: VideoItemBean, index: number) => void
}

/** A caller show in the list; the first one rings. */
export function CallShowTile({ video, index, onTap }: Props) {
  // Subscribes to the record, so a like or an unlocking elsewhere redraws the tile without a
  // reload of the list.
  const { name, desc, thumbIs, thumbNum, businessInfo } = useRecord(video)
  // Unlocking by ad isn't counted, so such a show never says 试看. A true value also proves that
  // businessInfo exists, which is why its status is read below without a question mark.
  const isPaid =
    businessInfo?.unlockType === UnlockType.Coin || businessInfo?.unlockType === UnlockType.Energy
  // Besides being paid, a show must still have the status NoOwned to say 试看; with a label as well,
  // the mark gets the extra class lower.
  return (
    <button
      type="button"
      className={styles.tile}
      style={{ height: isShort(video) ? 224 : 264 }}
      onClick={() => onTap(video, index)}
    >
      <VideoCover video={video} height="100%" position={facePosition} tagScale={0.8} />
      <span className={styles.caption}>
        <span>{name || desc}</span>
        <small>
          <Picture name={thumbIs?.includes('1') ? 'icon_like' : 'icon_like_empty'} width={14} />
          {thumbNum}
        </small>
      </span>
      {index === 0 && (
        <span className={styles.call}>
          <Picture name="zestycall_ic" width={80} />
          <Picture name="icon_resist_ic" width={31} />
          <Picture name="icon_answer_ic" width={31} />
        </span>
      )}
      {isPaid && businessInfo.status === Status.NoOwned && (
        <em className={`${styles.trial} ${videoLabel(video) ? styles.lower : ''}`}>试看</em>
      )}
    </button>
  )
}
