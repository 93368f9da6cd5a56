import type { ReactNode } from 'react'
import styles from './MainButton.module.css'

interface Props {
  children: ReactNode
  onClick?: () => void
  disabled?: boolean
}

/** The one thing to do on a page: a pill in the house's colours. */
export function MainButton({ children, onClick, disabled }: Props) {
  return (
    <button type="button" className={styles.button} onClick={onClick} disabled={disabled}>
      {children}
    </button>
  )
}
