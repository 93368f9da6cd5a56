import { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { BannerToPage } from '#business/route/BannerToPage.ts'
import { BannerCover } from '#business/ui/BannerCover.tsx'
import { SwiperWithMargin } from '#common/ui/swiper/SwiperWithMargin.tsx'
import { useNotifier, useProvided } from '#platform'
import { ListUtil } from '#system/utils/ListUtil.ts'
import { CustomPageModel } from './CustomPageModel.ts'
import styles from './CustomPageSwipe.module.css'

const placeholders = 3

export function CustomPageSwipe() {
  const { banners } = useNotifier(useProvided(CustomPageModel))
  const count = banners?.length ?? placeholders
  if (count === 0) return null
  const open = (index: number) => {
    const banner = ListUtil.elementAt(banners, index)
    if (banner === null) return
    const { id, type, link } = banner
    ReportHolder.customPageReport.clickBanner({ bannerId: id })
    // A campaign's page has words of its own under the bar.
    void BannerToPage.toPage(new HomeBannerV1({ type, link }), { onToModule })
  }
  return (
    <div className={styles.swipe}>
      <SwiperWithMargin
        itemCount={count}
        interval={2}
        width={375}
        height={173}
        margin={12}
        itemBuilder={(index) => <BannerCover banner={ListUtil.elementAt(banners, index)} />}
        onItemClick={open}
      />
    </div>
  )
}

function onToModule(link: string): void {
  if (link.startsWith('/goods_page/detail')) ReportHolder.goodsDetailReport.setSource(3)
}
