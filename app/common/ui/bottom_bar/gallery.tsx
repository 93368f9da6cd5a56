import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { MainBottomMenuBar } from './MainBottomMenuBar.tsx'

const icons = ['discover', 'home', 'custom'].map((name) => () => (
  <Picture name={`main_page_bottom_bar_${name}_ic`} width={50} />
))

const bar = (index: number, titles: (string | null)[]) => (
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
    <MainBottomMenuBar index={index} itemsBuilder={icons} titles={titles} />
  </div>
)

export const bottomBar: GallerySection = {
  title: '底部导航',
  content: (
    <div style={{ display: 'grid', gap: 10 }}>
      {bar(1, ['发现', '星港', '明星定制'])}
      {bar(0, ['发现', '星港', '明星定制'])}
      {bar(2, [null, null, null])}
    </div>
  ),
}
