/*
 * Shows a star's featured videos as a strip of cards. A tap turns the whole list into feed entries
 * and opens the feed at the tapped video, so the feed starts from this star's videos alone.
 */
import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { openCarefullyChosenFeed } from '../../discover/feed/openCarefullyChosenFeed.ts'
import { StarInfoFont } from '../StarInfoFont.ts'
import styles from './StarInfoRecommend.module.css'
import { StripPanel } from './StripPanel.tsx'

export function StarInfoRecommend({ videos }: { videos: VideoItemBean[] | null }) {
  const open = (seedIndex: number) => {
    // The entries are built on the tap, not on each render. `seedIndex` is the card's place in
    // `videos`, so it only fits while the conversion keeps their number and order.
    const seedEntries = CarefullyFeedBean.covert(videos ?? [], { termId: null, termName: '精彩表现' })
    openCarefullyChosenFeed({ source: 8, seedEntries, seedIndex })
  }
  const card = (video: VideoItemBean, index: number) => (
    <button type="button" className={styles.card} onClick={() => open(index)}>
      <VideoCover video={video} width={142} height={80} tagScale={0.7} />
      <span className={styles.name} style={StarInfoFont.recommendDesc}>
        {video.name}
      </span>
    </button>
  )
  return <StripPanel title="TA在星港的精彩表现" height={178} isOpen items={videos} card={card} />
}
