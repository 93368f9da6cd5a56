/*
 * Draws one supporter as a row with rank, avatar, name and points.
 */
import { UserAvatar } from '#common/ui/avatar/UserAvatar.tsx'
import { NumUtil } from '#system/utils/NumUtil.ts'
import styles from './StarRankUserItem.module.css'

/**
 * For the first three places; later ones find undefined and set no colour of their own.
 */
const colours = ['#fa6b52', '#ff9034', '#ffc84f']

interface Props {
  /** The place, from 0 on. */
  index: number
  avatar: string | null
  name: string
  points: number | null
}

/** A fan among the supporters. */
export function StarRankUserItem({ index, avatar, name, points }: Props) {
  // Index 9998 still shows 9999, while 9999 and above show 9999+. Missing points count as 0.
  return (
    <div className={styles.row}>
      <i className={styles.rank} style={{ color: colours[index] }}>
        {index < 9999 ? index + 1 : '9999+'}
      </i>
      <UserAvatar url={avatar} size={50} placeHolder="mine_photo_default" />
      <span className={styles.name}>{name}</span>
      <span className={styles.points}>{NumUtil.formatNumDisplay_CN(points ?? 0)}积分</span>
    </div>
  )
}
