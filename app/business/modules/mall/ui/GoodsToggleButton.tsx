import type { CSSProperties } from 'react'
import styles from './GoodsToggleButton.module.css'

interface Props {
  label: string
  tapSize: number
  imageSize: number
  isSelect: boolean
  onToggle: (isSelect: boolean) => void
}

/** A ring that gets a dot when it is chosen. */
export function GoodsToggleButton({ label, tapSize, imageSize, isSelect, onToggle }: Props) {
  return (
    <button
      type="button"
      role="switch"
      aria-checked={isSelect}
      aria-label={label}
      className={styles.button}
      style={{ width: tapSize, height: tapSize, '--size': `${imageSize}px` } as CSSProperties}
      onClick={() => onToggle(!isSelect)}
    />
  )
}
