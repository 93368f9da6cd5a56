/*
 * Shows a star's wallpapers as a strip of cards and opens the tapped one on the detail page.
 */
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { WallpaperCard } from '#business/ui/WallpaperCard.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import styles from './StarInfoWallPaper.module.css'
import { StripPanel } from './StripPanel.tsx'

export function StarInfoWallPaper({ wallpapers }: { wallpapers: WallpaperDetail[] | null }) {
  const open = (index: number) => {
    // The source is set before the route opens, so it is already in place when the detail page
    // starts.
    ReportHolder.wallpaperDetail().setSource(4)
    // The page gets the whole list and the index of the tapped card within it, so the two have to
    // stay in step.
    RouteToPage.toPage('/wallapaper/detail', { params: { detail: wallpapers, index } })
  }
  const card = (wallpaper: WallpaperDetail, index: number) => (
    <button type="button" className={styles.card} onClick={() => open(index)}>
      <WallpaperCard wallpaper={wallpaper} width={119} height={216} isDetailed />
    </button>
  )
  return <StripPanel title="TA的美照" items={wallpapers} card={card} separator={8} />
}
