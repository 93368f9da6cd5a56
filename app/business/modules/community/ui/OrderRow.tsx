/*
 * Draws a title beside the buttons that choose the order of posts; the order itself stays with the
 * caller.
 */
import type { PostOrder } from '#business/api/community/TopicApi.ts'
import styles from './OrderRow.module.css'

interface Props {
  title: string
  order: PostOrder
  onChoose: (order: PostOrder) => void
}

/**
 * Buttons stand in this sequence. The first entry of each pair goes to onChoose, the second is the
 * label.
 */
const orders = [
  ['hot', '最热'],
  ['new', '最新'],
] as const

/** How many there are, and which come first. */
export function OrderRow({ title, order, onChoose }: Props) {
  return (
    <div className={styles.row}>
      <b>{title}</b>
      {orders.map(([value, text]) => (
        <button key={value} type="button" aria-pressed={order === value} onClick={() => onChoose(value)}>
          {text}
        </button>
      ))}
    </div>
  )
}
