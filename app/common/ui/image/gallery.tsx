/*
 * Sets ImageExt's cases side by side: fixed sizes with different corners, a null url, and a name
 * chosen to find no picture. The last entry has no size of its own at first:
 * NetImageLoaderWithSize measures the picture and passes its width and height to the builder,
 * which works out the box.
 */
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { ImageExt } from './ImageExt.tsx'
import { NetImageLoaderWithSize } from './NetImageLoaderWithSize.tsx'

export const gallery: GallerySection[] = [
  {
    title: '图片',
    content: (
      <Card style={{ gap: 10 }}>
        <ImageExt url={mediaUrl('motang-portrait')} width={100} height={140} radius={8} />
        <ImageExt url={mediaUrl('shuoye-video')} width={142} height={80} radius={4} />
        <ImageExt url={mediaUrl('maiyu-avatar')} width={66} height={66} radius="50%" />
        <ImageExt url={null} width={100} height={120} radius={8} loadingDefaultSize={60} />
        <ImageExt
          url={mediaUrl('not-there')}
          width={100}
          height={120}
          radius="8px 8px 0 0"
          loadingDefaultSize={60}
        />
        <NetImageLoaderWithSize
          url={mediaUrl('youqing-portrait')}
          builder={(url, width, height) => {
            // The longer side becomes 124 and the proportions stay: 300 by 600 gives a scale of
            // about 0.207 and a box of 62 by 124. A smaller picture is enlarged by the same rule.
            const scale = 124 / Math.max(width, height)
            return <ImageExt url={url} width={width * scale} height={height * scale} radius={4} />
          }}
        />
      </Card>
    ),
  },
]
