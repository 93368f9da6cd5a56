import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { hostPort } from '#platform'
import { openVideoPager } from '../../video/openVideoPager.ts'
import { DisplayMode, PlayMode } from '../../video/PlayMode.ts'
import { FrameWidget } from './FrameWidget.tsx'
import { StarVideoCard } from './StarVideoCard.tsx'

/** An iPhone lets no app show a video over its calls. */
export function StarInfoCallShow({ videos }: { videos: VideoItemBean[] | null }) {
  if (!videos?.length || hostPort().platform === 'ios') return null
  const open = (position: number) =>
    openVideoPager({
      entities: videos,
      position,
      source: 8,
      mode: PlayMode.CallShow,
      displayMode: DisplayMode.Covered,
      isNeedCache: true,
    })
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
