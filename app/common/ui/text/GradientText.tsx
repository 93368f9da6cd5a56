import type { CSSProperties } from 'react'
import styles from './GradientText.module.css'

interface Props {
  text: string
  /** A CSS gradient over the text's own box. */
  gradient: string
  style?: CSSProperties
}

/** A text whose glyphs take their colour from a gradient. */
export function GradientText({ text, gradient, style }: Props) {
  return (
    <span className={styles.text} style={{ ...style, backgroundImage: gradient }}>
      {text}
    </span>
  )
}
