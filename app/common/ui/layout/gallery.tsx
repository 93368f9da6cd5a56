/*
 * Shows the column and the two kinds of line with sample content. The same three panels are
 * stacked twice, once with the last on top and once with the first on top, and the lines follow in
 * a card of their own.
 */
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { ColumnSuper } from './ColumnSuper.tsx'
import { IndentLine } from './IndentLine.tsx'
import { SeparatorLine } from './SeparatorLine.tsx'

/**
 * `text` places the content vertically, away from the covered edge. Where later panels lie on top,
 * the lower 20 pixels of a panel are hidden, so its content goes to the start; in the inverted
 * stack the upper edge is hidden and it goes to the end. The balance is the React key, so no two
 * may be equal.
 */
const panels = (text: 'start' | 'end') =>
  [
    { colour: 'var(--energy-gradient)', icon: 'mine_energy_ic', balance: '澄悦能量 1280' },
    { colour: 'var(--house-gradient)', icon: 'mine_coin_ic', balance: '澄悦币 36.5' },
    { colour: '#fff', icon: 'icon_gift', balance: '今天还能兑换 3 次' },
  ].map(({ colour, icon, balance }) => (
    <div
      key={balance}
      style={{
        display: 'flex',
        alignItems: text,
        gap: 8,
        width: '100%',
        height: 84,
        padding: '18px 20px',
        borderRadius: 'var(--radius-sheet)',
        background: colour,
        boxShadow: 'var(--card-shadow)',
        color: colour === '#fff' ? 'var(--ink)' : '#fff',
        font: 'var(--text-card)',
      }}
    >
      <Picture name={icon} width={24} />
      {balance}
    </div>
  ))

/**
 * The dashes adapt to the card: at a width of 300, dashes of 3 give a count of 50 and a step of
 * 297 / 49, about 6.06, so the last one ends at the edge. An IndentLine without a height takes up
 * only its thickness, while the one with 41 lies in the middle of that space.
 */
export const gallery: GallerySection[] = [
  {
    title: '叠放的面板',
    content: (
      <div style={{ display: 'grid', gap: 16 }}>
        <ColumnSuper innerDistance={-20}>{panels('start')}</ColumnSuper>
        <ColumnSuper innerDistance={-20} invert>
          {panels('end')}
        </ColumnSuper>
      </div>
    ),
  },
  {
    title: '分隔线',
    content: (
      <Card style={{ display: 'grid' }}>
        <SeparatorLine height={2} color="#1a24334d" dashWidth={3} />
        <IndentLine thickness={0.4} indent={77} color="#e2e2e2" />
        <IndentLine thickness={0.1} indent={12} endIndent={12} color="#979797" />
        <IndentLine height={41} thickness={0.4} indent={38} endIndent={38} color="#e2e2e2" />
      </Card>
    ),
  },
]
