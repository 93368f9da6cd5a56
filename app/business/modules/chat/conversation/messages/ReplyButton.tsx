import { ImageButton } from '#common/ui/button/ImageButton.tsx'
import { K } from '#resources/lang/K.ts'
import styles from './row.module.css'

export function ReplyButton({ onTap }: { onTap: () => void }) {
  return (
    <div className={styles.reply}>
      <ImageButton onTap={onTap}>
        <span className={styles.pill}>{K.chat_page_reply}</span>
      </ImageButton>
    </div>
  )
}
