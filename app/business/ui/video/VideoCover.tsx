import type { ReactNode } from 'react'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { VideoTagsHelper } from './VideoTagsHelper.tsx'

interface Props {
  /** Null for one that is still to come. */
  video: VideoItemBean | null
  width?: number | string
  height?: number | string
  /** Width to height, in place of a height. */
  aspectRatio?: number
  position?: string
  tagScale?: number
  /** Lies over the cover. */
  children?: ReactNode
}

/** A video's cover, moving where it has one that moves, with its tags. */
export function VideoCover({
  video,
  width = '100%',
  height,
  aspectRatio,
  position,
  tagScale,
  children,
}: Props) {
  return (
    <div style={{ position: 'relative', flex: 'none', width, height, aspectRatio }}>
      <ImageExt
        url={video && (video.gif || video.jpg)}
        width="100%"
        height="100%"
        radius={4}
        position={position}
        loadingDefaultSize={80}
      />
      <VideoTagsHelper video={video} scale={tagScale} />
      {children}
    </div>
  )
}
