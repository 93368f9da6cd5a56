/*
 * Draws one bubble for each coin of the model, at fixed places that follow the width of the
 * screen. The panel listens to the number of coins alone, and each bubble reads its own coin by
 * its slot, which is both its place in the list of positions and its index in the model's coins. A
 * tap asks the model for that slot's energy; the coin's state then decides whether the picture
 * floats or rests, and whether the gain is shown above it.
 */
import { useState } from 'react'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { useNotifier } from '#platform'
import { MathUtil } from '#system/utils/MathUtil.ts'
import { ScreenUtil } from '#system/utils/ScreenUtil.ts'
import type { HomePageModelCoin } from './HomePageModelCoin.ts'
import styles from './TaskTopPanel.module.css'

/** Where a bubble floats: its box's upper left corner, the size of its picture, and how far it is turned. */
interface CoinPosData {
  left: number
  top: number
  size: number
  turn: number
}

/**
 * There are five places, so a sixth coin gets no bubble. The tops must differ from one another,
 * because they serve as React keys below.
 */
const slots: readonly CoinPosData[] = [
  { left: 20, top: 45, size: 56.25, turn: 50 },
  { left: 100, top: 56, size: 75, turn: 0 },
  { left: 170, top: 100, size: 52.5, turn: 55 },
  { left: 210, top: 46, size: 30, turn: 60 },
  { left: 270, top: 70, size: 52.5, turn: -5 },
]

/** The bubbles over the water. */
export function TaskTopPanel({ model }: { model: HomePageModelCoin }) {
  const count = useNotifier(model, ({ coins }) => coins.length)
  const { width } = ScreenUtil
  // Spreads the bubbles sideways only: a left of 100 becomes 91 on a screen 360 wide and 115 on
  // one 411 wide, while top stays as it is.
  const scale = MathUtil.lerp(0.91, 1.15, MathUtil.normal(360, 411, width))
  // Below 360 the places and the boxes shrink together; at 320 the factor is about 0.89, so a top
  // of 45 becomes 40. From 360 on it is 1.
  const narrow = Math.min(1, width / 360)
  return (
    <div className={styles.panel}>
      {slots.slice(0, count).map(({ left, top, ...look }, slot) => (
        <div
          key={top}
          className={styles.box}
          style={{ left: left * scale * narrow, top: top * narrow, scale: narrow }}
        >
          <HomePageCoin model={model} slot={slot} {...look} />
          <RewardZestyTips model={model} slot={slot} />
        </div>
      ))}
    </div>
  )
}

interface CoinProps {
  model: HomePageModelCoin
  slot: number
}

function HomePageCoin({ model, slot, size, turn }: CoinProps & Pick<CoinPosData, 'size' | 'turn'>) {
  // The coin may be gone from the list by the time its bubble reads it, hence the optional access.
  const isAvailable = useNotifier(model, ({ coins }) => coins[slot]?.state === 'available')
  // Each floats at its own pace, or they would look nailed to one board.
  const [float] = useState(() => {
    const height = MathUtil.lerp(3, 5, Math.random()) * (Math.random() < 0.5 ? 1 : -1)
    // A negative delay starts the animation midway. Both values live in state, so a new render
    // does not make the bubble jump.
    return { '--float': `${height}px`, animationDelay: `${-4 * Math.random()}s` }
  })
  const collect = () => {
    // The model answers null when the tap succeeded, otherwise the text to show.
    const error = model.getZestyEnergyAndError(slot)
    if (error === null) ReportHolder.taskPage().clickZesty()
    else KToast.show(error)
  }
  return (
    <button
      type="button"
      className={styles.coin}
      style={{ width: size, height: size, animationDelay: `${slot * 70}ms` }}
      aria-label="领取澄悦能量"
      onClick={collect}
    >
      <span className={isAvailable ? styles.floating : styles.resting} style={float}>
        <Picture name="home_page_zesty_ic" width={size} style={{ rotate: `${turn}deg` }} />
      </span>
    </button>
  )
}

/** What a bubble gave rises from it. */
function RewardZestyTips({ model, slot }: CoinProps) {
  const gain = useNotifier(model, ({ coins }) =>
    coins[slot]?.state === 'response' ? coins[slot].energy : null,
  )
  // Compares with null, so a gain of 0 would still be shown.
  if (gain === null) return null
  return <div className={styles.gain}>{UIFontConfig.homePageAddZestyEnergy(`+${gain}`)}</div>
}
