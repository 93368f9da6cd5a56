import { Spinner } from '../Spinner.tsx'
import styles from './LoadingDialog.module.css'

/** A turning ring with a text, on a small white card. */
export function LoadingDialog({ text }: { text: string }) {
  return (
    <div className={styles.card} role="status">
      <Spinner />
      {text}
    </div>
  )
}
