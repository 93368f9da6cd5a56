import { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { VideoTagsHelper } from './VideoTagsHelper.tsx'

const videos = [
  { star: 'yanzhou', scale: 1, label: 'NEW', labels: [{ label: '1', label_text: '港湾首映' }] },
  {
    star: 'youqing',
    scale: 1,
    label: 'love_520',
    labels: [{ label: '4', label_text: '一起看日落吧，好吗' }],
  },
  { star: 'motang', scale: 0.7, label: 'new', labels: [{ label: '1', label_text: '限时放灯夜' }] },
  { star: 'maiyu', scale: 0.7, label: null, labels: null },
]

export const gallery: GallerySection[] = [
  {
    title: '视频角标',
    content: (
      <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 10 }}>
        {videos.map(({ star, scale, label, labels }) => (
          <div key={star} style={{ position: 'relative', borderRadius: 8, overflow: 'hidden' }}>
            <ImageExt url={mediaUrl(`${star}-video`)} width="100%" height={100} />
            <VideoTagsHelper video={VideoItemBean.fromJson({ label, labels })} scale={scale} />
          </div>
        ))}
      </div>
    ),
  },
]
