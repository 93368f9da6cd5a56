import { MainButton } from '../button/MainButton.tsx'
import { Picture } from '../Picture.tsx'
import { Message } from '../text/Message.tsx'
import styles from './holder.module.css'

interface Props {
  emptyText: string
  actionText?: string
  actionCallback?: () => void
  /** Stands in place of the whole content, on whatever colours the page has. */
  isAlone?: boolean
}

/** Stands in place of an empty list, with a way to fill it where there is one. */
export function BasePageEmptyWidget({ emptyText, actionText, actionCallback, isAlone = false }: Props) {
  return (
    <div className={`${styles.column} ${styles.empty} ${isAlone ? styles.alone : ''}`}>
      <Picture name="empty_placeholder_in_page" width={240} height={176} />
      <p>
        <Message text={emptyText} />
      </p>
      {actionText && <MainButton onClick={actionCallback}>{actionText}</MainButton>}
    </div>
  )
}
