import useEmblaCarousel from 'embla-carousel-react'
import {
  type DOMAttributes,
  memo,
  type ReactNode,
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { followWheel } from './followWheel.ts'
import type { PagerCallbacks } from './PageTurner.ts'
import styles from './pages.module.css'
import { usePageTurner } from './usePageTurner.ts'

type PointerEvents = Pick<
  DOMAttributes<HTMLDivElement>,
  'onPointerDown' | 'onPointerMove' | 'onPointerUp' | 'onPointerCancel'
>

interface Props extends PagerCallbacks, PointerEvents {
  axis?: 'x' | 'y'
  /** May grow at any time; the page in view stays as it is. */
  count: number
  /** The page to start at. When it changes, the pager jumps there. */
  index?: number
  /** Draws a page; only the chosen one and its neighbours exist. */
  page(index: number): ReactNode
  /** The fan can't turn the pages. */
  locked?: boolean
  /** So many pixels of the next page stand beside the chosen one. */
  peek?: number
  /** A drag over a larger share of the pager turns one page, any other none; null to go by the finger's speed too. */
  threshold?: number | null
}

/** Full pages that the fan turns one by one. */
export function Pager(props: Props) {
  return props.count > 0 && <Pages {...props} />
}

function Pages({
  axis = 'x',
  count,
  index = 0,
  page,
  locked = false,
  peek = 0,
  threshold = null,
  onSelect,
  onDragStart,
  onDragEnd,
  onPastEnd,
  ...pointerEvents
}: Props) {
  const [chosen, setChosen] = useState(index)
  // What falls behind goes in a task of its own, so that it doesn't hold up the motion.
  const before = useDeferredValue(chosen)
  const isDrawn = (at: number) => Math.min(Math.abs(at - chosen), Math.abs(at - before)) <= 1
  const isLocked = useRef(locked)
  useLayoutEffect(() => {
    isLocked.current = locked
  })

  // Other options would start the carousel anew, at its first page.
  const [options] = useState(() => ({
    axis,
    align: 'start' as const,
    startIndex: index,
    watchSlides: false,
    watchDrag: () => !isLocked.current,
  }))
  const [viewport, embla] = useEmblaCarousel(options)
  const select = (at: number) => {
    setChosen(at)
    onSelect?.(at)
  }
  const turner = usePageTurner(embla, {
    axis,
    threshold,
    onSelect: select,
    onDragStart,
    onDragEnd,
    onPastEnd,
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pages are read from the document
  useLayoutEffect(() => turner?.measure(), [turner, count])
  useLayoutEffect(() => turner?.jumpTo(index), [turner, index])
  useLayoutEffect(
    () => (turner && embla ? followWheel(embla.rootNode(), axis, turner, () => isLocked.current) : undefined),
    [turner, embla, axis],
  )

  // Where the first page drawn stands until the carousel has measured.
  const [start] = useState(() => {
    const way = `calc(${-index} * (100% - ${peek}px))`
    return { transform: `translate${axis.toUpperCase()}(${way})` }
  })
  const looks = [styles.track, axis === 'y' && styles.upwards, locked && styles.locked]
  return (
    <div ref={viewport} className={styles.window} {...pointerEvents}>
      <div className={looks.filter(Boolean).join(' ')} style={start}>
        {[...Array(count).keys()].map((at) => (
          <Place key={at} peek={at < count - 1 ? peek : 0} isInert={peek === 0 && at !== chosen}>
            {isDrawn(at) ? page(at) : null}
          </Place>
        ))}
      </div>
    </div>
  )
}

/** Most places of a long list are empty, and drawn once. */
const Place = memo(function Place(props: { peek: number; isInert: boolean; children: ReactNode }) {
  const { peek, isInert, children } = props
  return (
    <div className={styles.page} style={{ flexBasis: `calc(100% - ${peek}px)` }} inert={isInert}>
      {children}
    </div>
  )
})
