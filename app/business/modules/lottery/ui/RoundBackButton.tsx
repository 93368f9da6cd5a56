import { Picture } from '#common/ui/Picture.tsx'
import styles from './RoundBackButton.module.css'

/** A glass button with the back arrow, for pages in the lottery's colours. */
export function RoundBackButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.button} aria-label="返回" onClick={onTap}>
      <Picture name="icon_back" width={24} />
    </button>
  )
}
