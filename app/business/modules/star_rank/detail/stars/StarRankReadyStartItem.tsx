import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import styles from './StarRankReadyStartItem.module.css'

/** A star who waits for the period to begin. */
export function StarRankReadyStartItem({ avatar, name }: { avatar: string | null; name: string | null }) {
  return (
    <div className={styles.tile}>
      <UserAvatar url={avatar} size={54} placeHolder="common_image_loading_ic" />
      <span className={styles.name}>{name}</span>
    </div>
  )
}
