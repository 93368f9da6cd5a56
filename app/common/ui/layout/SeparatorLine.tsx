import { useCallback, useState } from 'react'

interface Props {
  height: number
  color: string
  /** The length of a dash; about as much stays free after it. */
  dashWidth: number
}

/** A dashed line whose first and last dash touch the edges. */
export function SeparatorLine({ height, color, dashWidth }: Props) {
  const [width, setWidth] = useState(0)
  const measure = useCallback((line: HTMLElement | null) => {
    if (!line) return
    const observer = new ResizeObserver(([entry]) => setWidth(entry.contentRect.width))
    observer.observe(line)
    return () => observer.disconnect()
  }, [])

  const count = Math.floor(width / (2 * dashWidth))
  const step = count > 1 ? (width - dashWidth) / (count - 1) : width
  const dashes = `repeating-linear-gradient(90deg, ${color} 0 ${dashWidth}px, #0000 ${dashWidth}px ${step}px)`
  return <div ref={measure} style={{ height, backgroundImage: count > 0 ? dashes : undefined }} />
}
