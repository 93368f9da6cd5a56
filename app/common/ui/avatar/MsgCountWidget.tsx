import styles from './MsgCountWidget.module.css'

interface Props {
  unreadCount: number
  /** From the upper right corner of the positioned box it stands in, inwards; below zero it reaches out. */
  offset?: readonly [x: number, y: number]
  height?: number
}

/** How much waits to be read, on the corner of a thing; nothing when nothing waits. */
export function MsgCountWidget({ unreadCount, offset: [right, top] = [0, 0], height = 15 }: Props) {
  if (unreadCount === 0) return null
  return (
    <span
      className={styles.pill}
      style={{
        right,
        top,
        minWidth: height,
        height,
        fontSize: height > 15 ? 12 : 10,
        lineHeight: `${height}px`,
      }}
    >
      {unreadCount}
    </span>
  )
}
