import type { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import styles from './BannerCover.module.css'

interface Props {
  /** Null for one that is still to come. */
  banner: HomeBannerV1 | null
  radius?: number
}

/** A banner's picture with its title on the free left half. */
export function BannerCover({ banner, radius = 4 }: Props) {
  return (
    <div className={styles.banner}>
      <ImageExt
        url={banner?.cover ?? null}
        width="100%"
        height="100%"
        radius={radius}
        loadingDefaultSize={80}
      />
      <strong className={styles.title}>{banner?.title}</strong>
    </div>
  )
}
