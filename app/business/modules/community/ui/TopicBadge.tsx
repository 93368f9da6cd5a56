import styles from './TopicBadge.module.css'

/** A topic's first label, such as "HOT"; nothing without one. */
export function TopicBadge({ text }: { text: string | null }) {
  return text && <i className={styles.badge}>{text}</i>
}
