/*
 * Draws an alarm as a row with two buttons: the left one plays it, the right one sets it or names
 * what unlocking takes. Two exported variants differ in their sizes alone and share the rest. The
 * row leaves the work to its callbacks, but watches the audio player and the user model itself, so
 * icon and caption follow them without the list's help.
 */
import type { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UnlockType } from '#business/bean/alarm_clock/UnlockType.ts'
import { isOwned } from '#business/model/alarm_clock/isOwned.ts'
import { UserModel } from '#business/model/UserModel.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { maskImage } from '#common/ui/maskImage.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier, useProvided } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { isPlaying } from '../flow/isPlaying.ts'
import styles from './AlarmRow.module.css'

/**
 * The keys are also looked up as class names in the stylesheet, so a new tag needs an entry in
 * both places.
 */
const tags: Readonly<Record<string, string>> = { new: '新', hot: '热' }

/** Lengths and texts of the rows on the alarm pages, and of the smaller ones elsewhere. */
const sizes = {
  page: { cover: 68, badge: 20, icon: 30, title: undefined, subTitle: undefined },
  home: {
    cover: 55,
    badge: 16,
    icon: 26,
    title: UIFontConfig.homePageAlarmTitle,
    subTitle: UIFontConfig.homePageAlarmDesc,
  },
}

interface AlarmRowProps {
  alarm: AlarmClock
  onTryPlaying: (alarm: AlarmClock) => void
  onTrySetting: (alarm: AlarmClock) => void
}

/** An alarm on the alarm pages. */
export const AlarmItemView = (props: AlarmRowProps) => <AlarmRow size="page" {...props} />

/** An alarm on the home tab and on a star's page. */
export const AlarmItemViewHomePage = (props: AlarmRowProps) => <AlarmRow size="home" {...props} />

/** An alarm to listen to, and on its right what it takes to set it. */
function AlarmRow({ size, alarm, onTryPlaying, onTrySetting }: AlarmRowProps & { size: keyof typeof sizes }) {
  // On the page size the two text styles are undefined, which leaves the look to the stylesheet.
  const { cover, badge, icon, title, subTitle } = sizes[size]
  return (
    <div className={`${styles.row} ${styles[size]}`}>
      <button type="button" className={styles.preview} onClick={() => onTryPlaying(alarm)}>
        <span className={styles.cover}>
          <ImageExt url={alarm.coverImg} width={cover} height={cover} radius={8} loadingDefaultSize={cover} />
          <PlayState alarm={alarm} size={badge} />
        </span>
        <span className={styles.texts}>
          <span className={styles.title} style={title}>
            {alarm.mainTitle}
          </span>
          <span className={styles.subTitle} style={subTitle}>
            {alarm.subTitle}
          </span>
          <Tags text={alarm.tag} />
        </span>
      </button>
      <SetButton alarm={alarm} iconSize={icon} onTap={() => onTrySetting(alarm)} />
    </div>
  )
}

function Tags({ text }: { text: string | null }) {
  // Unknown tags are skipped: "new,other,hot" shows 新 and 热. Object.hasOwn keeps inherited names
  // such as "constructor" from passing as tags. The pieces aren't trimmed, so "new, hot" shows 新
  // alone.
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

function PlayState({ alarm, size }: { alarm: AlarmClock; size: number }) {
  const { id, alarmUrl } = alarm
  // The id is turned into text for the comparison, and the address is compared along with it. The
  // selector boils the player down to one boolean for this row.
  const playing = useNotifier(useProvided(AudioPlayer), (player) => isPlaying(player, String(id), alarmUrl))
  return (
    <Picture
      name={playing ? 'alarm_playing_ic' : 'alarm_try_playing_ic'}
      width={size}
      alt={playing ? '停止试听' : '试听'}
    />
  )
}

interface SetButtonProps {
  alarm: AlarmClock
  iconSize: number
  onTap: () => void
}

function SetButton({ alarm, iconSize, onTap }: SetButtonProps) {
  // Ownership comes from the user model, so the caption changes as soon as that learns of an
  // unlock, while the alarm's own record stays as it was.
  const owned = useNotifier(useProvided(UserModel), (user) => isOwned(alarm, user))
  // An owned alarm is treated as free whatever its unlockType says. One priced in coins thus
  // changes from its price to 设置, and its button takes the class for free ones.
  const type = owned ? UnlockType.Free : alarm.unlockType
  return (
    <button type="button" className={`${styles.set} ${styles[type]}`} onClick={onTap}>
      {captionOf(type, alarm.payMoney, iconSize)}
    </button>
  )
}

/**
 * Chooses what stands on the button. A price of null renders as nothing, which leaves the icon by
 * itself.
 */
function captionOf(type: UnlockType, price: number | null, iconSize: number) {
  switch (type) {
    // Coins and energy share a layout; the type itself picks the picture's name and the text read
    // aloud.
    case UnlockType.Coin:
    case UnlockType.Energy:
      return (
        <>
          {price}
          <Picture
            name={`alarm_unlock_btn_${type}_ic`}
            width={iconSize}
            alt={type === UnlockType.Coin ? '澄悦币' : '澄悦能量'}
          />
        </>
      )
    case UnlockType.Ad:
      return (
        <>
          <i className={styles.film} style={maskImage(`url(${pictureUrl('callshow_ad_unlock_ic')})`)} />
          免费解锁
        </>
      )
    // Free alarms land here, owned ones among them, and so does a type that has no case above.
    default:
      return '设置'
  }
}
