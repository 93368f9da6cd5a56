import styles from './OfficialBadge.module.css'

interface Props {
  identity: string | null
  /** Beside a name on a post, in a row of messages, or on a member's coloured header. */
  look: 'post' | 'row' | 'header'
}

/** Marks the accounts of the stars' own people; takes no room beside any other name. */
export function OfficialBadge({ identity, look }: Props) {
  if (identity !== 'official') return null
  return <span className={`${styles.badge} ${styles[look]}`}>官方</span>
}
