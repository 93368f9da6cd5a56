/*
 * Shows a star's caller shows as a strip of cards, except on iOS, and opens the tapped one in a
 * pager.
 */
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { hostPort } from '#platform'
import { openCallShowPager } from '../../callershow/openCallShowPager.ts'
import { StarVideoCard } from './StarVideoCard.tsx'
import { StripPanel } from './StripPanel.tsx'

/** An iPhone lets no app show a video over its calls. */
export function StarInfoCallShow({ videos }: { videos: VideoItemBean[] | null }) {
  if (hostPort().platform === 'ios') return null
  // The pager gets the whole list and the tapped card's index, so the shows before and after it
  // are at hand. `position` must therefore count within the same `videos` that the strip draws.
  const open = (position: number) =>
    openCallShowPager({ entities: videos ?? [], position, source: 8, isNeedCache: true })
  return (
    <StripPanel
      title="TA的来电秀"
      items={videos}
      card={(video, index) => <StarVideoCard video={video} text={video.name} onTap={() => open(index)} />}
      marginLeft={17}
    />
  )
}
