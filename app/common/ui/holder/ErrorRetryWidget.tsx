import { K } from '#resources/lang/K.ts'
import { MainButton } from '../button/MainButton.tsx'
import { Picture } from '../Picture.tsx'
import { Message } from '../text/Message.tsx'
import styles from './holder.module.css'

/** Stands in place of what could not be loaded. */
export function ErrorRetryWidget({ retryCallback }: { retryCallback?: () => void }) {
  return (
    <div className={`${styles.column} ${styles.failure}`} role="alert">
      <Picture name="empty_placeholer_ic" width={241} height={177} />
      <p>
        <Message text={K.load_failed_tips} />
      </p>
      <MainButton onClick={retryCallback}>{K.retry}</MainButton>
    </div>
  )
}
