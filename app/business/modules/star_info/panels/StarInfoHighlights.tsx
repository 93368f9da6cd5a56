import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { openVideoPager } from '../../video/openVideoPager.ts'
import { FrameWidget } from './FrameWidget.tsx'
import { StarVideoCard } from './StarVideoCard.tsx'

export function StarInfoHighlights({ videos }: { videos: VideoItemBean[] | null }) {
  if (!videos?.length) return null
  const card = (index: number) => (
    <StarVideoCard
      video={videos[index]}
      text={videos[index].desc}
      onTap={() => openVideoPager({ entities: videos, position: index, source: 8 })}
    />
  )
  return (
    <FrameWidget title="TA的花絮视频" height={270} isOpen>
      <ListViewWithMargin
        itemCount={videos.length}
        itemBuilder={card}
        marginLeft={13}
        marginRight={13}
        separator={4}
      />
    </FrameWidget>
  )
}
