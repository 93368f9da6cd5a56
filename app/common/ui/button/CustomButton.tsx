import type { ReactNode } from 'react'
import styles from './CustomButton.module.css'

interface Props {
  width: number | string
  height: number | string
  /** Any corner radius; a full circle is "50%". */
  radius?: number | string
  onClick?: () => void
  /** Says what the button does where no text in it does. */
  label?: string
  children: ReactNode
}

/** Makes anything of a fixed size touchable; the touch shows inside its shape. */
export function CustomButton({ width, height, radius = 0, onClick, label, children }: Props) {
  return (
    <button
      type="button"
      className={styles.button}
      style={{ width, height, borderRadius: radius }}
      onClick={onClick}
      aria-label={label}
    >
      {children}
    </button>
  )
}
