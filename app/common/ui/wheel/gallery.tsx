/*
 * Shows the wheel in two samples for the gallery: a round pair for hour and minute whose columns
 * turn independently, and a flat pair where the first column decides the rows of the second. Each
 * sample keeps its chosen rows in its own state, which the columns report into and are drawn from.
 */
import { useState } from 'react'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Screen } from '../gallery/Screen.tsx'
import { WheelColumn } from './WheelColumn.tsx'

const two = (value: number) => `${value}`.padStart(2, '0')

function Time() {
  const [hour, setHour] = useState(7)
  const [minute, setMinute] = useState(5)
  // The chosen row's line height of 36px equals rowHeight, so its larger text stays within its
  // place.
  const row = (value: number, isChosen: boolean) => (
    <span style={isChosen ? { color: '#f2638d', font: '600 32px/36px var(--font)' } : { color: '#1a24334d' }}>
      {two(value)}
    </span>
  )
  return (
    <div
      style={{
        display: 'grid',
        gridTemplateColumns: '1fr auto 1fr auto',
        alignItems: 'center',
        height: 150,
        padding: '0 40px',
        background: 'linear-gradient(#fff1f5, #fff1f5) center / 100% 40px no-repeat',
        color: 'var(--chosen)',
        fontSize: 28,
      }}
    >
      <WheelColumn label="时" count={24} index={hour} onChange={setHour} row={row} rowHeight={36} round />
      <small>时</small>
      <WheelColumn label="分" count={60} index={minute} onChange={setMinute} row={row} rowHeight={36} round />
      <small>分</small>
    </div>
  )
}

const harbours = [
  { name: '澜澜的港湾', piers: ['星帽码头', '丁香栈桥', '晚风渡口', '灯塔'] },
  { name: '柚晴的港湾', piers: ['耳机码头', '摩天轮'] },
  { name: '朔野的港湾', piers: ['吉他码头', '落日栈桥', '船尾演出台'] },
]

function Place() {
  const [harbour, setHarbour] = useState(0)
  const [pier, setPier] = useState(2)
  const { piers } = harbours[harbour]
  // Both are set in one handler and so drawn together. Keeping the old pier could point past the
  // end: index 3 of the first harbour has no match among the second's two piers.
  const choose = (index: number) => {
    setHarbour(index)
    setPier(0)
  }
  // 210 px show five rows of 42.
  return (
    <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', height: 210, fontSize: 17 }}>
      <WheelColumn
        label="港湾"
        count={harbours.length}
        index={harbour}
        onChange={choose}
        row={(index) => harbours[index].name}
        rowHeight={42}
      />
      <WheelColumn
        label="码头"
        count={piers.length}
        index={pier}
        onChange={setPier}
        row={(index) => piers[index]}
        rowHeight={42}
      />
    </div>
  )
}

export const gallery: GallerySection[] = [
  {
    title: '滚轮',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        <Screen height={150}>
          <Time />
        </Screen>
        <Screen height={210}>
          <Place />
        </Screen>
      </div>
    ),
  },
]
