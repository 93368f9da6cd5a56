import { useState } from 'react'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { MainBottomMenuBar } from './MainBottomMenuBar.tsx'

const icons = ['discover', 'home', 'custom'].map((name) => () => (
  <Picture name={`main_page_bottom_bar_${name}_ic`} width={50} />
))

function Bar({ first, titles }: { first: number; titles: (string | null)[] }) {
  const [index, setIndex] = useState(first)
  return (
    <div
      style={{
        display: 'grid',
        alignItems: 'end',
        height: 130,
        margin: '0 -12px',
        background: 'var(--tint-violet)',
        overflow: 'hidden',
      }}
    >
      <MainBottomMenuBar
        index={index}
        height={55}
        animationDuration={300}
        itemsBuilder={icons}
        titles={titles}
        onTap={setIndex}
      />
    </div>
  )
}

const titles = ['发现', '星港', '明星定制']

export const gallery: GallerySection[] = [
  {
    title: '底部导航',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        <Bar first={1} titles={titles} />
        <Bar first={0} titles={titles} />
        <Bar first={2} titles={[null, null, null]} />
      </div>
    ),
  },
]
