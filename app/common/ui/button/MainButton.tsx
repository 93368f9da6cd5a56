import type { ReactNode } from 'react'
import styles from './MainButton.module.css'

interface Props {
  children: ReactNode
  onClick?: () => void
  disabled?: boolean
  colour?: 'house' | 'energy'
  width?: number | string
  height?: number
}

/** The one thing to do on a page: a pill in the house's colours. */
export function MainButton({
  children,
  onClick,
  disabled,
  colour = 'house',
  width = 195,
  height = 50,
}: Props) {
  return (
    <button
      type="button"
      className={styles.button}
      style={{ width, height, background: `var(--${colour}-gradient)` }}
      onClick={onClick}
      disabled={disabled}
    >
      {children}
    </button>
  )
}
