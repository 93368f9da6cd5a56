import type { CSSProperties } from 'react'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './covers.module.css'

interface Props {
  /** The base name of one of the app's own pictures. */
  image: string
  width: number
  height?: number
  label: string
  onClick: () => void
  className?: string
  style?: CSSProperties
}

/** A picture on a video that takes taps, also a little beside it. */
export function CoverButton({ image, width, height, label, onClick, className = '', style }: Props) {
  return (
    <button
      type="button"
      className={`${styles.button} ${className}`}
      style={style}
      aria-label={label}
      onClick={onClick}
    >
      <Picture name={image} width={width} height={height} />
    </button>
  )
}
