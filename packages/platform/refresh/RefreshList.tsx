import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useNotifier } from '../state/useNotifier.ts'
import type { PullState } from './PullState.ts'
import type { RefreshController } from './RefreshController.ts'
import { type LoadMode, type PullSettings, RefreshEngine } from './RefreshEngine.ts'
import styles from './RefreshList.module.css'
import type { ScrollController } from './ScrollController.ts'
import { useFollow } from './useFollow.ts'

export interface RefreshHeader extends PullSettings {
  /** Where a header drawn elsewhere on the page reads the pull; the same for the list's whole life. */
  link?: PullState
  build?: (pull: PullState) => ReactNode
}

export interface RefreshFooter {
  /** Height of the footer, and the distance from the end that counts as the end. */
  extent: number
  build: (mode: LoadMode, state: { noMore: boolean }) => ReactNode
}

interface Props {
  header?: RefreshHeader | null
  footer?: RefreshFooter | null
  /** Without it the list can't be pulled. */
  onRefresh?: (() => Promise<unknown>) | null
  onLoad?: (() => Promise<unknown>) | null
  controller?: RefreshController | null
  scrollController?: ScrollController | null
  /** Refreshes by itself when the list first shows. */
  firstRefresh?: boolean
  /** Stands in place of everything until the first refresh is over; without it the header shows that one too. */
  firstRefreshView?: ReactNode
  /** Stands in place of sections and footer while it is given. */
  emptyView?: ReactNode
  className?: string
  /** The sections, top to bottom. */
  children?: ReactNode
}

/** A scrolling list that refreshes when pulled down and loads more when the fan arrives at its end. */
export function RefreshList({
  header = null,
  footer = null,
  onRefresh = null,
  onLoad = null,
  controller = null,
  scrollController = null,
  firstRefresh = false,
  firstRefreshView = null,
  emptyView = null,
  className = '',
  children,
}: Props) {
  const [engine] = useState(
    () => new RefreshEngine({ link: header?.link, isFirst: firstRefresh && firstRefreshView !== null }),
  )
  useNotifier(engine)
  const scroller = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    engine.configure({
      pull: header,
      loadExtent: footer?.extent ?? 0,
      onRefresh,
      onLoad: emptyView === null ? onLoad : null,
    })
  })
  useLayoutEffect(() => engine.attach(scroller.current!, content.current!), [engine])
  useLayoutEffect(() => controller?.attach(engine), [controller, engine])
  useLayoutEffect(() => scrollController?.attach(scroller.current!), [scrollController])
  useLayoutEffect(() => {
    if (firstRefresh) engine.start()
  }, [engine, firstRefresh])

  const alone = engine.isFirst ? firstRefreshView : emptyView
  return (
    <div ref={scroller} className={`${styles.scroller} ${className}`}>
      <div ref={content} className={`${styles.content} ${alone === null ? '' : styles.whole}`}>
        {header?.build && <PulledHeader pull={engine.pull} build={header.build} />}
        {alone ?? children}
        {alone === null && footer && (
          // biome-ignore lint/a11y: who scrolls without a finger, as screen readers do, never arrives at the end
          <div style={{ height: footer.extent }} onClick={engine.loadMore}>
            {footer.build(engine.loadMode, { noMore: engine.noMore })}
          </div>
        )}
      </div>
    </div>
  )
}

/** Stays in the middle of the gap that the pull opens above the content. */
function PulledHeader({ pull, build }: { pull: PullState; build: (pull: PullState) => ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  useFollow(pull, () => {
    const { style } = place.current!
    style.visibility = pull.pulledExtent > 0 ? '' : 'hidden'
    style.transform = `translate3d(0, ${-pull.pulledExtent / 2}px, 0)`
    style.opacity = `${Math.min(1, pull.pulledExtent / 40)}`
  })
  return (
    <div ref={place} className={styles.header} data-pulled>
      {build(pull)}
    </div>
  )
}
