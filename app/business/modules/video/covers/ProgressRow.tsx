import { type PointerEvent, type ReactNode, useRef } from 'react'
import { useNotifier } from '#platform'
import { DateUtil } from '#system/utils/DateUtil.ts'
import styles from './ProgressRow.module.css'
import type { VideoPlayerControlState } from './VideoPlayerControlState.ts'

interface Props {
  cover: VideoPlayerControlState
  className?: string
  /** What ends the row. */
  children?: ReactNode
}

/** Where the video is, and a knob that moves it. */
export function ProgressRow({ cover, className = '', children }: Props) {
  return (
    <div className={`${styles.row} ${className}`}>
      <Time ms={useNotifier(cover, ({ positionMs }) => positionMs)} />
      <Bar cover={cover} />
      <Time ms={useNotifier(cover, ({ durationMs }) => durationMs)} />
      {children}
    </div>
  )
}

function Time({ ms }: { ms: number }) {
  return <time className={styles.time}>{DateUtil.format(ms)}</time>
}

function Bar({ cover }: { cover: VideoPlayerControlState }) {
  const progress = useNotifier(cover, (state) => state.progress)
  const glides = useNotifier(cover, (state) => state.isPlaying && state.runsOn)
  const bar = useRef<HTMLDivElement>(null)
  const drag = useRef<{ from: number; progress: number } | null>(null)

  const start = (event: PointerEvent<HTMLElement>) => {
    const knob = event.currentTarget
    knob.setPointerCapture(event.pointerId)
    const { at, length } = placeOf(event, bar.current!)
    // Where the fan caught it: it glides a little behind the video.
    const { x: clientX, y: clientY } = knob.getBoundingClientRect()
    const progress = placeOf({ clientX, clientY }, bar.current!).at / (length - knob.offsetWidth)
    drag.current = { from: at, progress }
    cover.onDragStart()
    cover.onDragUpdate(progress)
  }
  const move = (event: PointerEvent<HTMLElement>) => {
    if (!drag.current) return
    const { at, length } = placeOf(event, bar.current!)
    cover.onDragUpdate(
      drag.current.progress + (at - drag.current.from) / (length - event.currentTarget.offsetWidth),
    )
  }
  const end = () => {
    if (!drag.current) return
    drag.current = null
    cover.onDragEnd()
  }

  return (
    <div ref={bar} className={`${styles.bar} ${glides ? styles.gliding : ''}`}>
      <div className={styles.track}>
        <i style={{ transform: `translateX(${(progress - 1) * 100}%)` }} />
      </div>
      <div className={styles.rail} style={{ transform: `translateX(${progress * 100}%)` }}>
        <div
          ref={keepFromPager}
          className={styles.knob}
          role="slider"
          tabIndex={0}
          aria-label="播放进度"
          aria-valuenow={Math.round(progress * 100)}
          onPointerDown={start}
          onPointerMove={move}
          onPointerUp={end}
          onPointerCancel={end}
        />
      </div>
    </div>
  )
}

/** A hand on the knob turns no page; the pager listens further up, before React does. */
function keepFromPager(knob: HTMLElement | null): void {
  for (const type of ['touchstart', 'mousedown'])
    knob?.addEventListener(type, (event) => event.stopPropagation())
}

/** How far along the bar a point is; in a picture that was turned by a quarter the bar runs downwards. */
function placeOf(
  { clientX, clientY }: Pick<PointerEvent, 'clientX' | 'clientY'>,
  bar: HTMLElement,
): { at: number; length: number } {
  const { left, top, width, height } = bar.getBoundingClientRect()
  return height > width ? { at: clientY - top, length: height } : { at: clientX - left, length: width }
}
