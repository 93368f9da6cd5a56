import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { type PullState, useFollow, useNotifier } from '#platform'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import styles from './HeaderWithRefresh.module.css'
import { ZestyRefreshHeaderWidget } from './ZestyRefreshHeaderWidget.tsx'

/** From here on the bar counts as covering the picture. */
const turningPoint = 50

export interface HeaderContentDelegate {
  /**
   * The layers, bottom first: `HeaderPicture`, `HeaderFoot`, `HeaderBar`. Called again when the bar takes over from
   * the picture or gives way to it. What fades on the way reads `var(--shrunk)`, which goes from 0 to 1.
   */
  build(header: { isScrolled: boolean; minExtent: number; maxExtent: number }): ReactNode
}

interface Props {
  /** The pull of the list that this header stands in; without it no refresh shows here. */
  linkNotifier?: PullState | null
  barHeight?: number
  expandedHeight: number
  /** Height of the status bar above the bar. */
  topPadding?: number
  contentDelegate?: HeaderContentDelegate | null
  isUseColorLoading?: boolean
  /** The colour of the status bar's signs is the page's own matter. */
  keepsStatusBar?: boolean
}

/**
 * A header that shrinks to its bar while the list below scrolls, and grows with the pull. Stands directly in the list,
 * above the content.
 */
export function HeaderWithRefresh({
  linkNotifier = null,
  barHeight = 44,
  expandedHeight,
  topPadding = ScreenUtil.statusBarHeight,
  contentDelegate = null,
  isUseColorLoading = false,
  keepsStatusBar = false,
}: Props) {
  const header = useRef<HTMLDivElement>(null)
  const [isScrolled, setScrolled] = useState(false)
  const minExtent = barHeight + topPadding

  useFollow(linkNotifier, () => {
    header.current!.style.setProperty('--pulled', `${linkNotifier?.pulledExtent ?? 0}`)
  })
  useLayoutEffect(() => {
    const scroller = scrollerOf(header.current!)
    const turnsStatusBar = !keepsStatusBar && expandedHeight > minExtent
    let last: boolean | null = null
    const follow = () => {
      const shrink = Math.max(0, scroller.scrollTop)
      const shrunk = Math.min(1, shrink / Math.max(1, expandedHeight - minExtent))
      header.current?.style.setProperty('--shrunk', `${shrunk}`)
      const now = shrink > turningPoint
      // White signs above the picture, dark ones once the white bar covers it. Nothing covers a bar that stands alone.
      if (turnsStatusBar && now !== (last ?? false))
        ScreenUtil.setSystemUIOverlayStyle(now ? 'dark' : 'light')
      last = now
      setScrolled(now)
    }
    follow()
    scroller.addEventListener('scroll', follow, { passive: true })
    // What gets the focus comes to rest below the bar.
    scroller.style.scrollPaddingTop = `${minExtent}px`
    return () => {
      scroller.removeEventListener('scroll', follow)
      scroller.style.scrollPaddingTop = ''
    }
  }, [expandedHeight, minExtent, keepsStatusBar])

  const lengths = { '--expanded': expandedHeight, '--collapsed': `${minExtent}px` } as CSSProperties
  return (
    <div ref={header} className={styles.header} style={lengths}>
      {contentDelegate?.build({ isScrolled, minExtent, maxExtent: expandedHeight })}
      {linkNotifier && <RefreshIndicator link={linkNotifier} isUseColorLoading={isUseColorLoading} />}
    </div>
  )
}

/** Fills the header from its upper edge, and is covered from below while the list scrolls. */
export function HeaderPicture({ children }: { children: ReactNode }) {
  return (
    <div className={styles.still}>
      <div className={styles.picture}>{children}</div>
    </div>
  )
}

/** Moves with the lower edge. */
export function HeaderFoot({ children }: { children: ReactNode }) {
  return <div className={styles.foot}>{children}</div>
}

/** Stays at the upper edge, status bar included. */
export function HeaderBar({ children }: { children: ReactNode }) {
  return (
    <div className={styles.still}>
      <div className={styles.bar}>{children}</div>
    </div>
  )
}

function RefreshIndicator({ link, isUseColorLoading }: { link: PullState; isUseColorLoading: boolean }) {
  const refreshState = useNotifier(link, ({ mode }) => mode)
  const extent = useNotifier(link, ({ indicatorExtent }) => indicatorExtent)
  const trigger = useNotifier(link, ({ triggerDistance }) => triggerDistance)
  if (extent === null) return null
  return (
    <div className={styles.still}>
      <div className={styles.indicator} style={{ height: extent }}>
        <ZestyRefreshHeaderWidget
          isLoading={false}
          isUseColorLoading={isUseColorLoading}
          refreshState={refreshState}
          isOverDistance={extent >= trigger}
        />
      </div>
    </div>
  )
}

function scrollerOf(element: HTMLElement): HTMLElement {
  let parent = element.parentElement
  while (parent && !['auto', 'scroll'].includes(getComputedStyle(parent).overflowY))
    parent = parent.parentElement
  return parent ?? document.documentElement
}
