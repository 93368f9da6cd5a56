import { Picture } from '#common/ui/Picture.tsx'
import styles from './ThumbButton.module.css'

interface Props {
  isThumbed: boolean
  /** Height of the thumb. */
  height: number
  count: number | null
  onClick: () => void
}

/** A thumb and its count. What answers to a finger is larger than what is seen. */
export function ThumbButton({ isThumbed, height, count, onClick }: Props) {
  const name = isThumbed ? 'list_thumb_select_icon' : 'list_thumb_icon'
  return (
    <button
      type="button"
      className={styles.button}
      aria-label="点赞"
      aria-pressed={isThumbed}
      onClick={onClick}
    >
      <Picture name={name} width={15} height={height} />
      {count}
    </button>
  )
}
