import type { CSSProperties } from 'react'
import styles from './Spinner.module.css'
import motion from './turning.module.css'

/** The ring that turns while something is under way. */
export function Spinner({ size = 40 }: { size?: number }) {
  const look = { '--size': `${size}px` } as CSSProperties
  return <span className={`${styles.spinner} ${motion.turning}`} style={look} />
}
