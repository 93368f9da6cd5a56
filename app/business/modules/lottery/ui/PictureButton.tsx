import type { ReactNode } from 'react'
import { pictureUrl } from '#common/ui/Picture.tsx'
import styles from './PictureButton.module.css'

interface Props {
  /** The base name of what the button looks like. */
  picture: string
  onTap: () => void
  disabled?: boolean
  /** Gives size and place. */
  className: string
  children: ReactNode
}

/** A plump button like those of a machine, with a text on it. */
export function PictureButton({ picture, onTap, disabled, className, children }: Props) {
  return (
    <button
      type="button"
      className={`${styles.button} ${className}`}
      style={{ backgroundImage: `url(${pictureUrl(picture)})` }}
      disabled={disabled}
      onClick={onTap}
    >
      {children}
    </button>
  )
}
