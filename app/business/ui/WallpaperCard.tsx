import { getWallTag, type WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { pictureUrl } from '#common/ui/Picture.tsx'
import styles from './WallpaperCard.module.css'

interface Props {
  /** Null for one that is still to come. */
  wallpaper: WallpaperDetail | null
  width?: number | string
  height?: number | string
  /** Width to height, in place of a height. */
  aspectRatio?: number
  /** The full picture in place of the small one. */
  isDetailed?: boolean
}

/** A wallpaper; a ribbon marks one that is found nowhere else. */
export function WallpaperCard({ wallpaper, width = '100%', height, aspectRatio, isDetailed = false }: Props) {
  const url = isDetailed ? wallpaper?.coverDetail : wallpaper?.coverThumbnail
  return (
    <div className={styles.card} style={{ width, height, aspectRatio }}>
      <ImageExt url={url ?? null} width="100%" height="100%" radius={4} loadingDefaultSize={80} />
      {wallpaper && getWallTag(wallpaper.tag, 0) && (
        <span
          className={styles.ribbon}
          style={{ backgroundImage: `url(${pictureUrl('wallpaper_only_tag')})` }}
        >
          独家
        </span>
      )}
    </div>
  )
}
