import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { BannerToPage } from '#business/route/BannerToPage.ts'
import { BannerCover } from '#business/ui/BannerCover.tsx'
import { useNotifier, useProvided } from '#platform'
import { onJumpToModule } from '../onJumpToModule.ts'
import styles from './HomePageBanner.module.css'

/** The space between two blocks, and the banner that the server puts there. */
export function HomePageBanner({ index }: { index: number }) {
  const banners = useNotifier(useProvided(HomePageModel)).data?.underBanner
  const banner = banners?.find(({ moduleIndex }) => moduleIndex === index)
  return (
    <div className={styles.slot}>
      {banner && (
        <button
          type="button"
          className={styles.banner}
          onClick={() => void BannerToPage.toPage(banner, { onToModule: onJumpToModule })}
        >
          <BannerCover banner={banner} radius={15} />
        </button>
      )}
    </div>
  )
}
