import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { WallpaperDisplayQueueModel } from '#business/model/video/WallpaperDisplayQueueModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { WallpaperCard } from '#business/ui/WallpaperCard.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { useNotifier, useProvided } from '#platform'
import { K } from '#resources/lang/K.ts'
import { Block } from './Block.tsx'
import { CardStrip } from './CardStrip.tsx'

export function HomePageWallpaper() {
  const wallpapers = useNotifier(useProvided(HomePageModel)).data?.wallpaperList ?? []
  const open = (wallpaper: WallpaperDetail, index: number) => {
    ReportHolder.homePage().tapWallpaper(wallpaper.id)
    ReportHolder.wallpaperDetail().setSource(1)
    const queue = new WallpaperDisplayQueueModel()
    queue.setFilterData(wallpapers)
    RouteToPage.toPage('/wallapaper/detail', {
      params: { detail: wallpapers, index, pageLoader: queue.nextPage },
    })
  }
  return (
    <Block title={K.homepageWallpaperTitle} onClickMore={openAll} height={197}>
      <CardStrip
        items={wallpapers}
        card={drawCard}
        onTap={open}
        scrollAction="23"
        label={(index) => `壁纸 ${index + 1}`}
      />
    </Block>
  )
}

function openAll(): void {
  ReportHolder.homePage().setNormalAction('16')
  ReportHolder.wallpaperMain().setSource(1)
  HomePageRouteHelper.toWallpaper()
}

const drawCard = (wallpaper: WallpaperDetail | null) => (
  <WallpaperCard wallpaper={wallpaper} width={111} height={197} />
)
