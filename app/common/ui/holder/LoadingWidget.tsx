import { Spinner } from '../Spinner.tsx'
import styles from './holder.module.css'

/** Stands in place of a list or page that is on its way. */
export function LoadingWidget({
  text = null,
  backgroundColor = '#fff',
}: {
  text?: string | null
  backgroundColor?: string
}) {
  return (
    <div className={styles.fill} style={{ background: backgroundColor }} role="status">
      <div className={styles.spinning}>
        <Spinner />
        {text}
      </div>
    </div>
  )
}
