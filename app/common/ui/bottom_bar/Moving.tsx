import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react'

/** How something looks while the bar stands at `at`, on its way `from` one tab `to` another. */
export type Look = (at: number, from: number, to: number) => { transform?: string; opacity?: number }

interface Props {
  /** The tab that the bar stands at, or glides to. */
  to: number
  look: Look
  /** Places between which the look changes evenly. */
  bends?: (from: number, to: number) => readonly number[]
  duration: number
  className?: string
  style?: CSSProperties
  children: ReactNode
}

/**
 * A part of the bar that follows its place. The whole way is handed to the browser's compositor at once,
 * so it stays smooth while the tapped tab draws its page.
 */
export function Moving({ to, look, bends, duration, className, style, children }: Props) {
  const element = useRef<HTMLDivElement>(null)
  const glide = useRef({ from: to, to, animation: null as Animation | null })

  useLayoutEffect(() => {
    const last = glide.current
    if (last.to === to) return
    const progress = last.animation?.effect?.getComputedTiming().progress ?? 1
    const from = last.from + (last.to - last.from) * progress
    last.animation?.cancel()
    glide.current = { from, to, animation: null }
    if (from === to || matchMedia('(prefers-reduced-motion: reduce)').matches) return

    const places = (bends?.(from, to) ?? []).filter((at) => (at - from) * (at - to) < 0)
    const frames = [from, ...places, to]
      .map((at) => ({ ...look(at, from, to), offset: (at - from) / (to - from) }))
      .sort((one, other) => one.offset - other.offset)
    glide.current.animation = element.current!.animate(frames, { duration, easing: 'ease-out' })
  }, [to, look, bends, duration])

  return (
    <div ref={element} className={className} style={{ ...style, ...look(to, to, to) }}>
      {children}
    </div>
  )
}
