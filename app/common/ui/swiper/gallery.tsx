/*
 * Shows both swipers in the gallery with pictures of the stars: banners that change by themselves,
 * and pagers that the fan turns. Toasts make the callbacks visible, counting pages from one where
 * the index counts from zero.
 */
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { Screen } from '../gallery/Screen.tsx'
import { stars } from '../gallery/stars.ts'
import { KToast } from '../toast/KToast.ts'
import { Pager } from './Pager.tsx'
import { SwiperWithMargin } from './SwiperWithMargin.tsx'

/**
 * The index goes straight into stars, so a caller must stay below its length; the fixed banner(5)
 * further down needs at least six of them.
 */
const banner = (index: number) => (
  <img
    src={mediaUrl(`${stars[index].key}-banner`)}
    alt=""
    style={{ width: '100%', height: '100%', borderRadius: 'var(--radius-picture)', objectFit: 'cover' }}
  />
)

const portrait = (index: number) => (
  <img
    src={mediaUrl(`${stars[index].key}-portrait`)}
    alt={stars[index].name}
    style={{ width: '100%', height: '100%', objectFit: 'cover' }}
  />
)

/**
 * The single banner never changes, whatever its interval, since autoplay needs more than one page.
 * Of the two pagers, the upright one has no threshold and goes by the finger's speed too; the
 * other turns once a drag exceeds an eighth of its width.
 */
export const gallery: GallerySection[] = [
  {
    title: '轮播图',
    content: (
      <div style={{ display: 'grid', gap: 10, margin: '0 calc(-1 * var(--page-side))' }}>
        <SwiperWithMargin
          itemCount={stars.length}
          interval={5}
          width={375}
          height={150}
          margin={8}
          itemBuilder={banner}
          onItemClick={(index) => KToast.show(`第 ${index + 1} 张`)}
        />
        <SwiperWithMargin
          itemCount={1}
          interval={2}
          width={375}
          height={173}
          margin={12}
          itemBuilder={() => banner(5)}
        />
      </div>
    ),
  },
  {
    title: '翻页',
    content: (
      <div style={{ display: 'grid', gap: 10 }}>
        <Screen height={420}>
          <Pager
            axis="y"
            count={stars.length}
            index={2}
            page={(index) => portrait(index)}
            onPastEnd={() => KToast.show('没有更多内容了')}
          />
        </Screen>
        <Screen height={150}>
          <Pager count={stars.length} peek={30} threshold={1 / 8} page={(index) => banner(index)} />
        </Screen>
      </div>
    ),
  },
]
