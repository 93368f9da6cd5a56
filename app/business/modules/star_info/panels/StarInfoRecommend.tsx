import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { openCarefullyChosenFeed } from '../../discover/feed/openCarefullyChosenFeed.ts'
import { StarInfoFont } from '../StarInfoFont.ts'
import { FrameWidget } from './FrameWidget.tsx'
import styles from './StarInfoRecommend.module.css'

export function StarInfoRecommend({ videos }: { videos: VideoItemBean[] | null }) {
  if (!videos?.length) return null
  const open = (seedIndex: number) => {
    const seedEntries = CarefullyFeedBean.covert(videos, { termId: null, termName: '精彩表现' })
    openCarefullyChosenFeed({ source: 8, seedEntries, seedIndex })
  }
  const card = (index: number) => (
    <button type="button" className={styles.card} onClick={() => open(index)}>
      <VideoCover video={videos[index]} width={142} height={80} tagScale={0.7} />
      <span className={styles.name} style={StarInfoFont.recommendDesc}>
        {videos[index].name}
      </span>
    </button>
  )
  return (
    <FrameWidget title="TA在星港的精彩表现" height={178} isOpen>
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
