/*
 * Draws the two kinds of tile on the page of own shows: those set on the phone, with a switch, and
 * those unlocked. Both redraw from their records and share one cover. The local tile calls the
 * model for playing and switching, while the owned tile leaves the tap to the page.
 */
import type { CallShowSettingEntity } from '#business/bean/callershow/CallShowSettingEntity.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CustomSwitchWidget } from '#common/ui/button/CustomSwitchWidget.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { useRecord } from '#platform'
import { facePosition, isShort } from '../callShowLook.ts'
import styles from './CallShowTiles.module.css'
import type { MyCallShowsModel } from './MyCallShowsModel.ts'

/** A caller show that is set on the phone, pale while it is switched off. */
export function LocalTile({ setting, model }: { setting: CallShowSettingEntity; model: MyCallShowsModel }) {
  const { showEntity, status } = useRecord(setting)
  // Any status but 1 counts as off. The switch shows this value and not the tap, so it stays where
  // it was when the phone refuses the change.
  const isOn = status === 1
  return (
    <div className={`${styles.tile} ${isOn ? '' : styles.off}`} style={{ aspectRatio: 0.73 }}>
      <button type="button" onClick={() => void model.play(setting)}>
        <Cover url={showEntity?.coverUrl ?? null} />
        <span className={styles.name}>{showEntity?.showName}</span>
      </button>
      <span className={styles.switch}>
        <CustomSwitchWidget
          width={45}
          height={18}
          value={isOn}
          changed={(wanted) => void model.turn(setting, wanted)}
        />
      </span>
    </div>
  )
}

export function OwnedTile({ video, onTap }: { video: VideoItemBean; onTap: () => void }) {
  // An empty gif falls back to the jpg, and an empty name to the desc. The tile's two ratios
  // return inverted in MyCallShowPage and have to be changed there too.
  const { gif, jpg, name, desc } = useRecord(video)
  return (
    <div className={styles.tile} style={{ aspectRatio: isShort(video) ? 0.736 : 0.625 }}>
      <button type="button" onClick={onTap}>
        <Cover url={gif || jpg} />
        <span className={styles.name}>{name || desc}</span>
      </button>
    </div>
  )
}

const Cover = ({ url }: { url: string | null }) => (
  <ImageExt url={url} width="100%" height="100%" position={facePosition} loadingDefaultSize={80} />
)
