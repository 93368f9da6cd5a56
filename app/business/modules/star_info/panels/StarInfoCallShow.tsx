import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { hostPort } from '#platform'
import { openCallShowPager } from '../../callershow/openCallShowPager.ts'
import { FrameWidget } from './FrameWidget.tsx'
import { StarVideoCard } from './StarVideoCard.tsx'

/** An iPhone lets no app show a video over its calls. */
export function StarInfoCallShow({ videos }: { videos: VideoItemBean[] | null }) {
  if (!videos?.length || hostPort().platform === 'ios') return null
  const open = (position: number) =>
    openCallShowPager({ entities: videos, position, source: 8, isNeedCache: true })
  return (
    <FrameWidget title="TA的来电秀" height={270}>
      <ListViewWithMargin
        itemCount={videos.length}
        itemBuilder={(index) => (
          <StarVideoCard video={videos[index]} text={videos[index].name} onTap={() => open(index)} />
        )}
        marginLeft={17}
        marginRight={13}
        separator={4}
      />
    </FrameWidget>
  )
}
