import type { CSSProperties } from 'react'
import { maskImage } from '../maskImage.ts'

interface Props {
  width: number
  height: number
  /** Where the arc begins, in radians from three o'clock. */
  start?: number
  begin: string
  end: string
  /** The drawn part of the circle. */
  progress: number
  strokeWidth: number
  /** Moves the circle down. */
  offsetY?: number
  /** Shaded from left to right, else around the circle. */
  isLinearGradient?: boolean
  className?: string
}

/** An arc in two colours. */
export function CircleGradientLoadingBarPainter({
  width,
  height,
  start = 0,
  begin,
  end,
  progress,
  strokeWidth,
  offsetY = 0,
  isLinearGradient = true,
  className = '',
}: Props) {
  const outer = width / 2 - strokeWidth / 2
  const inner = outer - strokeWidth
  const mask = [
    `radial-gradient(circle at center, #0000 ${inner - 0.25}px, #000 ${inner + 0.25}px ${outer - 0.25}px, #0000 ${outer + 0.25}px)`,
    `conic-gradient(from ${start + Math.PI / 2}rad at center, #000 ${progress}turn, #0000 0)`,
  ]
  const style: CSSProperties = {
    display: 'block',
    flex: 'none',
    width,
    height,
    background: isLinearGradient
      ? `linear-gradient(90deg, ${begin}, ${end})`
      : `conic-gradient(from 90deg at center, ${begin}, ${end})`,
    ...maskImage(mask.join()),
    WebkitMaskComposite: 'source-in',
    maskComposite: 'intersect',
    translate: `0 ${offsetY}px`,
  }
  return <span className={className} style={style} />
}
