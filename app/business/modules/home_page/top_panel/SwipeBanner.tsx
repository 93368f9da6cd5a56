import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { BannerToPage } from '#business/route/BannerToPage.ts'
import { BannerCover } from '#business/ui/BannerCover.tsx'
import { SwiperWithMargin } from '#common/ui/swiper/SwiperWithMargin.tsx'
import { useNotifier, useProvided } from '#platform'
import { ListUtil } from '#system/utils/ListUtil.ts'
import { onJumpToModule } from '../onJumpToModule.ts'

const placeholders = 3

export function SwipeBanner() {
  const { data, isMissing } = useNotifier(useProvided(HomePageModel))
  const banners = data?.topBanner ?? []
  const open = (index: number) => {
    const banner = ListUtil.elementAt(banners, index)
    if (banner === null) return
    ReportHolder.homePage().clickSwipe(banner.id)
    void BannerToPage.toPage(banner, { onToModule: onJumpToModule })
  }
  if (isMissing) return null
  return (
    <SwiperWithMargin
      itemCount={banners.length || placeholders}
      interval={5}
      width={375}
      height={150}
      margin={8}
      itemBuilder={(index) => <BannerCover banner={ListUtil.elementAt(banners, index)} />}
      onItemClick={open}
    />
  )
}
