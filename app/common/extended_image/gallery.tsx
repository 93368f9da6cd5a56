import { Card } from '#common/ui/gallery/Card.tsx'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { Picture } from '#common/ui/Picture.tsx'
import { ImageExt } from './ImageExt.tsx'
import { NetImageLoaderWithSize } from './NetImageLoaderWithSize.tsx'

const media = (name: string) => `/~sandbox/media/${name}.webp`
const holder = (
  <div style={{ display: 'grid', placeItems: 'center', background: 'var(--loading)' }}>
    <Picture name="common_image_loading_ic" width={60} />
  </div>
)

export const images: GallerySection = {
  title: '图片',
  content: (
    <Card style={{ gap: 10 }}>
      <ImageExt url={media('motang-portrait')} width={100} height={140} radius={8} />
      <ImageExt url={media('shuoye-video')} width={142} height={80} radius={4} />
      <ImageExt url={media('maiyu-avatar')} width={66} height={66} radius="50%" />
      <ImageExt url={null} width={100} height={120} radius={8} errorWidget={holder} />
      <ImageExt url={media('not-there')} width={100} height={120} radius="8px 8px 0 0" errorWidget={holder} />
      <NetImageLoaderWithSize
        url={media('youqing-portrait')}
        builder={(url, width, height) => {
          const scale = 124 / Math.max(width, height)
          return <ImageExt url={url} width={width * scale} height={height * scale} radius={4} />
        }}
      />
    </Card>
  ),
}
