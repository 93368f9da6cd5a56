import { staggeredColumns } from '#business/base/staggeredColumns.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { MainTidbitsModel } from '#business/model/video/MainTidbitsModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { openVideoPager } from '../../video/openVideoPager.ts'
import { Block } from './Block.tsx'
import styles from './HomePageHighlightsPanel.module.css'

const placeholders = 3

export function HomePageHighlightsPanel() {
  const videos = useNotifier(useProvided(HomePageModel)).data?.tidbitsList ?? []
  const open = (video: VideoItemBean, position: number) => {
    ReportHolder.homePage().tapHighlights(video.videoId)
    const queue = new MainTidbitsModel()
    queue.setFilterData(videos)
    openVideoPager({ entities: queue.queueData, position, source: 4, nextPageLoader: queue.nextPage })
  }
  return (
    <Block title={K.homepageHighlights} onClickMore={openAll}>
      <div className={styles.grid}>
        {columnsOf(videos.length || placeholders).map((column, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
          <div key={at} className={styles.column}>
            {column.map((index) => (
              <Card key={index} video={videos[index] ?? null} index={index} onTap={open} />
            ))}
          </div>
        ))}
      </div>
    </Block>
  )
}

function openAll(): void {
  ReportHolder.homePage().setNormalAction('8')
  HomePageRouteHelper.toDiscoverPage()
}

/** Width to height. The second card is shorter, so that the columns stand apart. */
const ratioOf = (index: number) => (index === 1 ? 173 / 190 : 173 / 239)
const columnsOf = (count: number) => staggeredColumns([...Array(count).keys()].map((at) => 1 / ratioOf(at)))

interface CardProps {
  video: VideoItemBean | null
  index: number
  onTap: (video: VideoItemBean, index: number) => void
}

function Card({ video, index, onTap }: CardProps) {
  return (
    <button
      type="button"
      disabled={video === null}
      aria-label={video?.name ?? undefined}
      onClick={() => video && onTap(video, index)}
    >
      <VideoCover video={video} aspectRatio={ratioOf(index)} position={index === 1 ? 'top' : 'center'} />
    </button>
  )
}
