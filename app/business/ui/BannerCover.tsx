import type { HomeBannerV1 } from '#business/bean/home_page/HomeBannerV1.ts'
import { LoadingHolder } from '#common/ui/holder/LoadingHolder.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import styles from './BannerCover.module.css'

interface Props {
  /** Null for one that is still to come. */
  banner: HomeBannerV1 | null
  radius?: number
}

/** A banner's picture, which has words of its own. The title stands where there is no picture to be had. */
export function BannerCover({ banner, radius = 4 }: Props) {
  const title = banner?.title ?? ''
  return (
    <ImageExt
      url={banner?.cover ?? null}
      width="100%"
      height="100%"
      radius={radius}
      alt={title}
      loadingDefaultSize={80}
      errorWidget={
        title === '' ? undefined : (
          <div className={styles.missing}>
            {LoadingHolder.makeDefault({ width: 60, height: 60 })}
            <strong>{title}</strong>
          </div>
        )
      }
    />
  )
}
