import {
  type CSSProperties,
  memo,
  type ReactNode,
  type RefObject,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { Virtualizer } from 'virtua'
import type { ScrollController } from '#platform'
import styles from './Cards.module.css'
import { staggeredColumns } from './staggeredColumns.ts'

export interface Look<T> {
  /** Draws one card. A load draws no card again while this stays the same function. */
  item: (item: T, index: number) => ReactNode
  columns?: number
  /** Two columns whose cards differ in height: the height of each, in any unit. */
  staggered?: (item: T, index: number) => number
  /** Between the rows, and between the columns unless `columnGap` says otherwise. */
  gap?: number
  columnGap?: number
  /**
   * Of a card, about so where they differ: a new list then draws only what is seen. Where all are alike it can begin
   * in its middle.
   */
  height?: number
  /** Free on both sides of the cards. */
  sides?: number
}

interface CardsProps<T> extends Look<T> {
  items: readonly T[]
  /** Tells cards apart that keep a state of their own; without it a card stands for its place in the list. */
  keyOf?: (item: T) => string | number | null
  /** Of the list that the cards stand in. */
  scroller: ScrollController
}

/** Cards inside a scrolling list; only those near the screen are in the page. */
export function Cards<T>({
  items,
  scroller,
  item,
  keyOf,
  columns = 1,
  staggered,
  gap = 0,
  columnGap = gap,
  height,
  sides = 0,
}: CardsProps<T>) {
  const box = useRef<HTMLDivElement>(null)
  const top = useTopInList(box, scroller)
  // Staggered columns scroll side by side, each through the places of its cards. All others share rows, whose places
  // follow from their number: nothing is made for those out of sight.
  const dealt = useMemo(() => staggered && staggeredColumns(items.map(staggered)), [items, staggered])
  const lanes: ArrayLike<number | undefined>[] = dealt ?? [{ length: Math.ceil(items.length / columns) }]
  const perRow = dealt ? 1 : columns

  const size = height && height + gap
  const lengths = { '--row-gap': `${gap}px`, '--column-gap': `${columnGap}px`, paddingInline: sides }
  const template = { gridTemplateColumns: `repeat(${perRow}, minmax(0, 1fr))` }
  return (
    <div ref={box} className={styles.columns} style={lengths as CSSProperties}>
      {lanes.map((places, lane) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
        <Virtualizer key={lane} data={places} scrollRef={scroller} startMargin={top} itemSize={size}>
          {(place, row) => {
            const first = place ?? row * columns
            return (
              <div className={`${styles.row} ${row === 0 ? styles.first : ''}`} style={template}>
                {items.slice(first, first + perRow).map((each, at) => {
                  const index = first + at
                  return <Card key={`${index} ${keyOf?.(each)}`} item={each} index={index} draw={item} />
                })}
              </div>
            )
          }}
        </Virtualizer>
      ))}
    </div>
  )
}

interface CardProps<T> {
  item: T
  index: number
  draw: Look<T>['item']
}

const Card = memo(({ item, index, draw }: CardProps<unknown>) => draw(item, index)) as <T>(
  props: CardProps<T>,
) => ReactNode

/** How far below the list's beginning an element stands. What lies above it may grow and shrink. */
function useTopInList(ref: RefObject<HTMLElement | null>, scroller: ScrollController): number {
  const [top, setTop] = useState(0)
  useLayoutEffect(() => {
    const element = ref.current!
    const measure = () => setTop(element.offsetTop)
    const watch = new ResizeObserver(measure)
    for (let above = element.previousElementSibling; above; above = above.previousElementSibling)
      watch.observe(above)
    scroller.addListener(measure)
    measure()
    return () => {
      watch.disconnect()
      scroller.removeListener(measure)
    }
  }, [ref, scroller])
  return top
}
