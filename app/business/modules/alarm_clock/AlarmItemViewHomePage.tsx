import type { AlarmClock } from '#business/bean/alarm/AlarmClock.ts'
import { UnlockType } from '#business/bean/alarm/UnlockType.ts'
import { isOwned } from '#business/model/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier, useProvided } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import styles from './AlarmItemViewHomePage.module.css'
import { isPlaying } from './isPlaying.ts'

const tags: Readonly<Record<string, string>> = { new: '新', hot: '热' }

interface Props {
  alarm: AlarmClock
  onTryPlaying: (alarm: AlarmClock) => void
  onTrySetting: (alarm: AlarmClock) => void
}

/** An alarm to listen to, and on its right what it takes to set it. */
export function AlarmItemViewHomePage({ alarm, onTryPlaying, onTrySetting }: Props) {
  return (
    <div className={styles.row}>
      <button type="button" className={styles.preview} onClick={() => onTryPlaying(alarm)}>
        <span className={styles.cover}>
          <ImageExt url={alarm.coverImg} width={55} height={55} radius={8} loadingDefaultSize={55} />
          <PlayState alarm={alarm} />
        </span>
        <span className={styles.texts}>
          <span style={UIFontConfig.homePageAlarmTitle}>{alarm.mainTitle}</span>
          <span style={UIFontConfig.homePageAlarmDesc}>{alarm.subTitle}</span>
          <Tags text={alarm.tag} />
        </span>
      </button>
      <SetButton alarm={alarm} onTap={() => onTrySetting(alarm)} />
    </div>
  )
}

function Tags({ text }: { text: string | null }) {
  const known = text?.split(',').filter((tag) => Object.hasOwn(tags, tag)) ?? []
  if (known.length === 0) return null
  return (
    <span className={styles.tags}>
      {known.map((tag, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tag may stand there twice
        <i key={at} className={styles[tag]}>
          {tags[tag]}
        </i>
      ))}
    </span>
  )
}

function PlayState({ alarm }: { alarm: AlarmClock }) {
  const playing = useNotifier(useProvided(AudioPlayer), (player) => isPlaying(alarm, player))
  return (
    <Picture
      name={playing ? 'alarm_playing_ic' : 'alarm_try_playing_ic'}
      width={16}
      alt={playing ? '停止试听' : '试听'}
    />
  )
}

function SetButton({ alarm, onTap }: { alarm: AlarmClock; onTap: () => void }) {
  const owned = useNotifier(useProvided(UserModel), (user) => isOwned(alarm, user))
  const type = owned ? UnlockType.Free : alarm.unlockType
  return (
    <button type="button" className={`${styles.set} ${styles[type]}`} onClick={onTap}>
      {captionOf(type, alarm.payMoney)}
    </button>
  )
}

function captionOf(type: UnlockType, price: number | null) {
  switch (type) {
    case UnlockType.Coin:
    case UnlockType.Energy:
      return (
        <>
          {price}
          <Picture
            name={`alarm_unlock_btn_${type}_ic`}
            width={26}
            alt={type === UnlockType.Coin ? '澄悦币' : '澄悦能量'}
          />
        </>
      )
    case UnlockType.Ad:
      return (
        <>
          <i className={styles.film} style={{ maskImage: `url(${pictureUrl('callshow_ad_unlock_ic')})` }} />
          免费解锁
        </>
      )
    default:
      return '设置'
  }
}
