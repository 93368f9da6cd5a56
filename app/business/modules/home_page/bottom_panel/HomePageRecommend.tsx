import { CarefullyFeedBean } from '#business/bean/discover/CarefullyFeedBean.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { VideoCover } from '#business/ui/video/VideoCover.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { openCarefullyChosenFeed } from '../../discover/feed/openCarefullyChosenFeed.ts'
import { Block } from './Block.tsx'
import { CardStrip } from './CardStrip.tsx'
import styles from './HomePageRecommend.module.css'

export function HomePageRecommend() {
  const videos = useNotifier(useProvided(HomePageModel)).data?.featuredList ?? []
  const open = (video: VideoItemBean, seedIndex: number) => {
    ReportHolder.homePage().tapRecommend(video.videoId)
    const seedEntries = CarefullyFeedBean.covert(videos, { termId: null, termName: null })
    openCarefullyChosenFeed({ source: 1, seedEntries, seedIndex })
  }
  return (
    <Block title={K.homepageRecommendTitle} onClickMore={openAll} height={126}>
      <CardStrip items={videos} card={drawCard} onTap={open} scrollAction="24" />
    </Block>
  )
}

function openAll(): void {
  ReportHolder.homePage().setNormalAction('6')
  HomePageRouteHelper.toRecommendPage()
}

const drawCard = (video: VideoItemBean | null) => (
  <>
    <VideoCover video={video} width={142} height={80} tagScale={0.7} />
    <span className={styles.name} style={UIFontConfig.homePageRecommendText}>
      {video?.name}
    </span>
  </>
)
