import { HomePageTopic } from '../../community/center/HomePageTopic.tsx'
import { HomePageAlarm } from './HomePageAlarm.tsx'
import { HomePageBanner } from './HomePageBanner.tsx'
import { HomePageHighlightsPanel } from './HomePageHighlightsPanel.tsx'
import { HomePageRecommend } from './HomePageRecommend.tsx'
import { HomePageStarOverview } from './HomePageStarOverview.tsx'
import { HomePageWallpaper } from './HomePageWallpaper.tsx'

/** The blocks of the home tab, with room for the server's banners between them. */
export function HomePageBottomPanelV1() {
  return (
    <>
      <HomePageBanner index={0} />
      <HomePageTopic />
      <HomePageBanner index={1} />
      <HomePageStarOverview />
      <HomePageBanner index={2} />
      <HomePageRecommend />
      <HomePageBanner index={3} />
      <HomePageAlarm />
      <HomePageBanner index={4} />
      <HomePageWallpaper />
      <HomePageHighlightsPanel />
    </>
  )
}
