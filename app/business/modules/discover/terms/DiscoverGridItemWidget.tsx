import type { CarefullyChosenResult } from '#business/bean/discover/CarefullyChosenResult.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { feedOf } from '#business/model/video/CarefullyChosenFeedModel.ts'
import { CarefullyChosenReport } from '#business/report/discover/CarefullyChosenReport.ts'
import { VideoTagsHelper } from '#business/ui/video/VideoTagsHelper.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { DateUtil } from '#system/utils/DateUtil.ts'
import { openCarefullyChosenFeed } from '../feed/openCarefullyChosenFeed.ts'
import styles from './DiscoverGridItemWidget.module.css'

export interface FeaturedVideoProps {
  termId: string | null
  termName: string | null
  /** Where the feed is opened from, for its usage rows. */
  source: number
  /** Where the page was opened from. */
  carefullyChosenSource?: number | null
  /** The terms whose videos the feed goes through. */
  terms: () => readonly CarefullyChosenResult[]
  onClickItem?: (video: VideoItemBean) => void
}

/** A featured video. A tap opens the feed at it. */
export function DiscoverGridItemWidget({ video, ...given }: FeaturedVideoProps & { video: VideoItemBean }) {
  const { duration, name } = video
  return (
    <button type="button" className={styles.card} onClick={() => open(video, given)}>
      <ImageExt url={video.jpg} width="100%" height={73} radius="14px 14px 0 0" loadingDefaultSize={60} />
      {duration !== null && <time className={styles.duration}>{DateUtil.format(duration * 1000)}</time>}
      <span className={styles.name}>
        <span>{name}</span>
      </span>
      <VideoTagsHelper video={video} scale={0.7} />
    </button>
  )
}

function open(video: VideoItemBean, given: FeaturedVideoProps): void {
  const { termId, termName, source, carefullyChosenSource, onClickItem } = given
  CarefullyChosenReport.reportEx(2, {
    source: carefullyChosenSource,
    video_id: video.videoId,
    term_id: termId,
    term_name: termName,
  })
  onClickItem?.(video)
  if (!video.m3u8Path && !video.mp4Path) return
  const seedEntries = feedOf(given.terms())
  const seedIndex = seedEntries.findIndex(({ videoInfo }) => videoInfo === video)
  openCarefullyChosenFeed({ source, seedEntries, seedIndex })
}
