import { ReportHolder } from '#business/report/ReportHolder.ts'
import { BannerToPage } from '#business/route/BannerToPage.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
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
    ReportHolder.customPageReport.clickBanner({ bannerId: banner.id })
    void BannerToPage.toPage(banner, { onToModule })
  }
  return (
    <div className={styles.swipe}>
      <SwiperWithMargin
        itemCount={count}
        interval={2}
        width={375}
        height={173}
        margin={12}
        itemBuilder={(index) => (
          <ImageExt
            url={ListUtil.elementAt(banners, index)?.cover ?? null}
            width="100%"
            height="100%"
            radius={4}
            loadingDefaultSize={80}
          />
        )}
        onItemClick={open}
      />
    </div>
  )
}

function onToModule(link: string): void {
  if (link.startsWith('/goods_page/detail')) ReportHolder.goodsDetailReport.setSource(3)
}
