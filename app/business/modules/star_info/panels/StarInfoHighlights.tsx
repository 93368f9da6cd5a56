/*
 * Shows a star's clips as a strip of cards and opens the tapped one in a video pager. The pager
 * receives the full list with the card's index, so both must come from the same `videos`.
 */
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { openVideoPager } from '../../video/openVideoPager.ts'
import { StarVideoCard } from './StarVideoCard.tsx'
import { StripPanel } from './StripPanel.tsx'

export function StarInfoHighlights({ videos }: { videos: VideoItemBean[] | null }) {
  const open = (position: number) => openVideoPager({ entities: videos ?? [], position, source: 8 })
  return (
    <StripPanel
      title="TA的花絮视频"
      isOpen
      items={videos}
      card={(video, index) => <StarVideoCard video={video} text={video.desc} onTap={() => open(index)} />}
    />
  )
}
