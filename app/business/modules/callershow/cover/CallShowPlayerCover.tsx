/*
 * Lays the mock call and the buttons over a video and passes taps on to a CallShowCoverState. The
 * opener creates that state, ties it to the cover's life, starts it and renders the component,
 * which decides nothing itself. It draws again when the player, the state or the video's record
 * changes. A show stored on the phone gets a remove button and no heart; others get a heart and a
 * set button that names the price.
 */
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { Status } from '#business/bean/callershow/BusinessInfo.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { maskImage } from '#common/ui/maskImage.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { useNotifier, useRecord } from '#platform'
import { HeartButton } from '../../video/covers/HeartButton.tsx'
import { PlayButton } from '../../video/covers/PlayButton.tsx'
import type { OpenCover } from '../../video/options.ts'
import { CallShowCoverState } from './CallShowCoverState.ts'
import { CallShowCoverTemplateWidget } from './CallShowCoverTemplateWidget.tsx'
import styles from './CallShowPlayerCover.module.css'

/** The cover of a caller show: how a call will look with it, and the way to set or remove it. */
export const open: OpenCover = (player, life) => {
  // Owned by life before it starts, so whatever start sets going has an owner that ends it.
  const cover = life.own(new CallShowCoverState(player))
  cover.start()
  return <CallShowPlayerCover cover={cover} />
}

function CallShowPlayerCover({ cover }: { cover: CallShowCoverState }) {
  const { player, isLocalShow } = cover
  // A player without a controller isn't the one being watched, and its call buttons stay still.
  const isWatched = useNotifier(player, ({ controller }) => controller !== null)
  const isPaused = useNotifier(cover, ({ coverVisible }) => coverVisible)
  // Unlocking changes the record, and this subscription is what makes the price vanish from the
  // button.
  const video = useRecord(player.itemBean)
  return (
    <div className={styles.cover}>
      <CallShowCoverTemplateWidget isRinging={isWatched} onTap={() => void cover.setCallShow()} />
      <div className={styles.shade} />
      {isPaused && (
        <div className={styles.play}>
          <PlayButton cover={cover} />
        </div>
      )}
      <button type="button" className={styles.back} aria-label="返回" onClick={() => cover.onClickBack()}>
        <Picture name="icon_back" width={8} height={16} />
      </button>
      {!isLocalShow && (
        <div className={styles.heart}>
          <HeartButton cover={cover} />
        </div>
      )}
      {isLocalShow ? (
        <button type="button" className={styles.remove} onClick={() => void cover.remove()}>
          移除
        </button>
      ) : (
        <button type="button" className={styles.set} onClick={() => cover.onClickSet()}>
          <Price video={video} />
        </button>
      )}
    </div>
  )
}

function Price({ video: { businessInfo } }: { video: VideoItemBean }) {
  // An owned show drops its type and falls through to the plain text, as does one without
  // businessInfo. A coin show at 20 reads "20 设置明星来电" until it is owned, then "设置明星来电".
  const type = businessInfo?.status === Status.Owned ? null : businessInfo?.unlockType
  if (type === UnlockType.Coin || type === UnlockType.Energy) {
    const isCoin = type === UnlockType.Coin
    return (
      <span className={isCoin ? styles.coin : styles.energy}>
        <Picture name={isCoin ? 'mine_coin_ic' : 'mine_energy_ic'} width={42} />
        <b>{businessInfo?.unlockMoney}</b>
        设置明星来电
      </span>
    )
  }
  if (type !== UnlockType.Ad) return '设置明星来电'
  return (
    <span className={styles.ad}>
      <i style={maskImage(`url(${pictureUrl('callshow_ad_unlock_ic')})`)} />
      设置明星来电
    </span>
  )
}
