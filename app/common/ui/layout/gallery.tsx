import { useState } from 'react'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { ColumnSuper } from './ColumnSuper.tsx'
import { CustomSwitchWidget } from './CustomSwitchWidget.tsx'
import { IndentLine } from './IndentLine.tsx'
import { PlaceHolderSquare } from './PlaceHolderSquare.tsx'
import { SeparatorLine } from './SeparatorLine.tsx'

function Switch() {
  const [inUse, setInUse] = useState(true)
  return <CustomSwitchWidget width={45} height={18} value={inUse} changed={setInUse} />
}

const panels = [
  { colour: 'linear-gradient(90deg, #ffd355, #ff8855)', text: '澄悦能量 1280' },
  { colour: 'linear-gradient(90deg, #ce85f2, #7373e6)', text: '澄悦币 36.5' },
  { colour: '#fff', text: '今天还能兑换 3 次' },
].map(({ colour, text }) => (
  <div
    key={text}
    style={{
      height: 76,
      padding: '16px 20px',
      borderRadius: 20,
      background: colour,
      boxShadow: 'var(--card-shadow)',
      color: colour === '#fff' ? 'var(--ink)' : '#fff',
      fontWeight: 600,
    }}
  >
    {text}
  </div>
))

export const layout: GallerySection[] = [
  {
    title: '叠放的面板',
    content: (
      <div style={{ display: 'grid', gap: 16 }}>
        <ColumnSuper innerDistance={-20}>{panels}</ColumnSuper>
        <ColumnSuper innerDistance={-20} invert>
          {panels}
        </ColumnSuper>
      </div>
    ),
  },
  {
    title: '开关与分隔线',
    content: (
      <Card style={{ display: 'grid' }}>
        <div style={{ display: 'flex', justifyContent: 'space-between', alignItems: 'center' }}>
          放灯的夜晚
          <Switch />
        </div>
        <SeparatorLine height={2} color="#1a24334d" dashWidth={3} />
        <IndentLine thickness={0.4} indent={77} color="#e2e2e2" />
        <IndentLine thickness={0.1} indent={12} endIndent={12} color="#979797" />
        <IndentLine height={41} thickness={0.4} indent={38} endIndent={38} color="#e2e2e2" />
        <PlaceHolderSquare width="70%" height={20} />
        <PlaceHolderSquare width="45%" height={20} />
      </Card>
    ),
  },
]
