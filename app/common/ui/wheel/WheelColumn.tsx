import { type CSSProperties, type PointerEvent, type ReactNode, useLayoutEffect, useRef } from 'react'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import styles from './WheelColumn.module.css'

interface Props {
  /** What is chosen here, for those who can't see it. */
  label: string
  /** May change at any time, as may the rows. */
  count: number
  /** The row in the middle. When its owner sets another one, the column stands there at once. */
  index: number
  /** Told of each row that passes the middle while the column turns. */
  onChange(index: number): void
  row(index: number, isChosen: boolean): ReactNode
  rowHeight: number
  /** The rows go round a wheel; else they lie flat. */
  round?: boolean
}

/**
 * Rows of one height that turn under a finger or a mouse until one rests in the middle. Keys and screen readers have a
 * `<select>` in their place: a reader brings into sight what it reads, which would turn the wheel.
 */
export function WheelColumn({ label, count, index, onChange, row, rowHeight, round = false }: Props) {
  const column = useRef<HTMLDivElement>(null)
  const middle = useRef<number | null>(null)
  const drawn = useRef(count)
  const mouse = useRef({ y: 0, way: 0 })

  useLayoutEffect(() => {
    if (index === middle.current && count === drawn.current) return
    middle.current = index
    drawn.current = count
    column.current!.scrollTo({ top: index * rowHeight, behavior: 'instant' })
  }, [index, count, rowHeight])

  const turned = () => {
    const now = Math.min(count - 1, Math.round(column.current!.scrollTop / rowHeight))
    if (now === middle.current || now < 0) return
    middle.current = now
    onChange(now)
  }

  const hold = ({ pointerType, clientY, pointerId, currentTarget }: PointerEvent) => {
    mouse.current = { y: clientY, way: 0 }
    if (pointerType === 'mouse') currentTarget.setPointerCapture(pointerId)
  }
  const drag = ({ pointerType, buttons, clientY }: PointerEvent) => {
    if (pointerType !== 'mouse' || buttons !== 1) return
    const step = clientY - mouse.current.y
    mouse.current = { y: clientY, way: mouse.current.way + Math.abs(step) }
    column.current!.style.scrollSnapType = 'none'
    column.current!.scrollTop -= step
  }
  const letGo = ({ clientY }: PointerEvent) => {
    column.current!.style.scrollSnapType = ''
    if (mouse.current.way > 4) return
    // A tapped row comes to the middle.
    const { top, height } = column.current!.getBoundingClientRect()
    const rows = Math.round((clientY - top - height / 2) / rowHeight)
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
    column.current!.scrollBy({ top: rows * rowHeight, behavior: isCalm ? 'instant' : 'smooth' })
  }

  const rows = [...Array(count).keys()]
  return (
    <div className={styles.wheel}>
      <select
        className={styles.choice}
        // Readers tap it on iPhones alone. Android would give it a finger's taps close by, as on a button above.
        style={{ pointerEvents: DeviceInfo.isIOS ? 'auto' : 'none' }}
        aria-label={label}
        value={index}
        onChange={({ target }) => onChange(target.selectedIndex)}
      >
        {rows.map((at) => (
          <option key={at} value={at}>
            {row(at, false)}
          </option>
        ))}
      </select>
      <div
        ref={column}
        className={round ? `${styles.column} ${styles.round}` : styles.column}
        style={{ '--row-height': `${rowHeight}px` } as CSSProperties}
        aria-hidden
        tabIndex={-1}
        onScroll={turned}
        onPointerDown={hold}
        onPointerMove={drag}
        onPointerUp={letGo}
      >
        {/* Hidden once more: browsers read out what has the focus, as after a tap, in spite of its own word. */}
        {rows.map((at) => (
          <div key={at} className={styles.row} aria-hidden>
            {row(at, at === index)}
          </div>
        ))}
      </div>
    </div>
  )
}
