import type { GallerySection } from '../gallery/GallerySection.ts'
import { KToast } from '../toast/KToast.ts'
import { SwiperWithMargin } from './SwiperWithMargin.tsx'

const stars = ['lanlan', 'youqing', 'motang', 'yanzhou', 'shuoye', 'maiyu']

const banner = (star: string) => (
  <img
    src={`/~sandbox/media/${star}-banner.webp`}
    alt=""
    style={{ width: '100%', height: '100%', borderRadius: 4, objectFit: 'cover' }}
  />
)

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
          itemBuilder={(index) => banner(stars[index]!)}
          onItemClick={(index) => KToast.show(`第 ${index + 1} 张`)}
        />
        <SwiperWithMargin
          itemCount={1}
          interval={2}
          width={375}
          height={173}
          margin={12}
          itemBuilder={() => banner('maiyu')}
        />
      </div>
    ),
  },
]
