import type { ReactNode } from 'react'
import styles from './HeadedCard.module.css'

/** The white card of a dialog under a band in the house colours. */
export function HeadedCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className={styles.card}>
      <h2 className={styles.head}>{title}</h2>
      {children}
    </section>
  )
}
