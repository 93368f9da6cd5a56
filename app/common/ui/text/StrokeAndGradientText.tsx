import type { CSSProperties } from 'react'
import { GradientText } from './GradientText.tsx'
import styles from './StrokeAndGradientText.module.css'

interface Props {
  text: string
  gradient: string
  /** Half of it shows around the glyphs, in the style's colour. */
  strokeWidth: number
  style?: CSSProperties
}

/** A gradient text with a round outline, for what was won. */
export function StrokeAndGradientText({ text, gradient, strokeWidth, style }: Props) {
  const outline = { color: '#000', ...style, '--outline': outlineOf(strokeWidth / 2) } as CSSProperties
  return (
    <span className={styles.text} style={outline} data-text={text}>
      <GradientText text={text} gradient={gradient} />
    </span>
  )
}

/** A ring of shadows: a browser's own text stroke has sharp corners. */
function outlineOf(radius: number): string {
  return Array.from({ length: 20 }, (_, at) => {
    const angle = (at / 10) * Math.PI
    return `${(radius * Math.cos(angle)).toFixed(2)}px ${(radius * Math.sin(angle)).toFixed(2)}px 0.4px`
  }).join()
}
