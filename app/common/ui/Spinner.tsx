import type { CSSProperties } from 'react'
import styles from './Spinner.module.css'

/** The ring that turns while something is under way. */
export function Spinner({ size = 40 }: { size?: number }) {
  return <span className={styles.spinner} style={{ '--size': `${size}px` } as CSSProperties} />
}
