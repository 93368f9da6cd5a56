import { K } from '#resources/lang/K.ts'
import { MainButton } from '../button/MainButton.tsx'
import { Picture } from '../Picture.tsx'
import { Message } from '../text/Message.tsx'
import styles from './holder.module.css'

interface Props {
  /** Why, where the server said so. */
  reason?: string | null
  retryCallback?: () => void
}

/** Stands in place of what could not be loaded. */
export function ErrorRetryWidget({ reason, retryCallback }: Props) {
  return (
    <div className={`${styles.column} ${styles.failure}`} role="alert">
      <Picture name="empty_placeholer_ic" width={241} height={177} />
      <p>
        <Message text={reason ?? K.load_failed_tips} />
      </p>
      <MainButton onClick={retryCallback}>{K.retry}</MainButton>
    </div>
  )
}
