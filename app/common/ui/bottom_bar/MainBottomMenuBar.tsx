import type { CSSProperties, ReactNode } from 'react'
import { GuidePosSendWidget } from '#common/guide/GuidePosSendWidget.tsx'
import styles from './MainBottomMenuBar.module.css'
import { type Look, Moving } from './Moving.tsx'

interface Props {
  /** The chosen tab. The bar glides to a new one. */
  index: number
  /** One per tab; draws its icon, told whether the tab is chosen. */
  itemsBuilder: readonly ((selected: boolean) => ReactNode)[]
  /** One per tab; a tab without a title is its icon alone. */
  titles: readonly (string | null)[]
  /** Called at every tap, also on the chosen tab. */
  onTap?: (index: number) => void
  height?: number
  /** Milliseconds. */
  animationDuration?: number
}

/** Guides point to the outer tabs. */
const guideTypes: Record<number, number> = { 0: 16, 2: 32 }

/** The bottom bar: its edge dips under the chosen tab, whose icon floats above the dip. */
export function MainBottomMenuBar(props: Props) {
  const { index: chosen, itemsBuilder, titles, onTap, height = 75, animationDuration: duration = 600 } = props
  const count = itemsBuilder.length
  const moving = { to: chosen, duration }
  const measures = { '--height': `${height}px`, '--count': count, '--duration': `${duration}ms` }

  return (
    <nav className={styles.bar} style={measures as CSSProperties}>
      <Moving {...moving} className={styles.float} look={floating} bends={half}>
        {itemsBuilder.map((build, tab) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
          <div key={tab} className={tab === chosen ? styles.shown : styles.sunk} aria-hidden>
            {build(true)}
          </div>
        ))}
      </Moving>

      <div className={styles.edge}>
        <Moving {...moving} className={styles.wave} look={(at) => slide(at / count)}>
          <svg viewBox="0 0 3000 75" preserveAspectRatio="none" aria-hidden="true">
            <path d={waveOf(count)} />
          </svg>
        </Moving>
      </div>

      <div className={styles.tabs}>
        {itemsBuilder.map((build, tab) => (
          <button
            type="button"
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
            key={tab}
            className={styles.tab}
            aria-current={tab === chosen ? 'page' : undefined}
            onClick={() => onTap?.(tab)}
          >
            <Anchored guideType={titles[tab] ? guideTypes[tab] : undefined}>
              <div className={styles.item}>
                <Moving {...moving} look={sinking(tab)} bends={() => [tab - 1, tab, tab + 1]}>
                  {build(tab === chosen)}
                </Moving>
                {titles[tab]}
              </div>
            </Anchored>
          </button>
        ))}
      </div>
    </nav>
  )
}

function Anchored({ guideType, children }: { guideType: number | undefined; children: ReactNode }) {
  if (guideType === undefined) return children
  return <GuidePosSendWidget guideType={guideType}>{children}</GuidePosSendWidget>
}

/** The wave's picture is three bars wide, so that an edge reaches from side to side wherever the dip is. */
const slide = (share: number) => ({ transform: `translateX(${(share * 100) / 3}%)` })

const half = (from: number, to: number) => [(from + to) / 2]

/** The icon over the dip goes under half-way and comes up again as the other one. */
const floating: Look = (at, from, to) => {
  const sunk = from === to ? 0 : 1 - Math.abs((2 * at - from - to) / (to - from))
  return { transform: `translate(${at * 100}%, ${(sunk - 1) * 88}px)` }
}

/** An icon in the row makes way for the dip that passes it. */
const sinking =
  (tab: number): Look =>
  (at) => {
    const distance = Math.min(Math.abs(at - tab), 1)
    return { transform: `translateY(${(1 - distance) * 40}px)`, opacity: distance }
  }

/** A bar is 1000 wide here; this is the middle one of three, with the dip under its first tab. */
function waveOf(count: number): string {
  const x = 1000 + (1000 / count - 200) / 2
  const down = `C${x + 40} 0 ${x + 50} 21 ${x + 100} 20.25`
  const up = `C${x + 150} 20.25 ${x + 160} 0 ${x + 212} 0`
  return `M0 0H${x - 12}${down}${up}H3000V75H0z`
}
