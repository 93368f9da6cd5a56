import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { WallpaperCard } from '#business/ui/WallpaperCard.tsx'
import { RouteManager } from '#common/route/RouteManager.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { FrameWidget } from './FrameWidget.tsx'
import styles from './StarInfoWallPaper.module.css'

export function StarInfoWallPaper({ wallpapers }: { wallpapers: WallpaperDetail[] | null }) {
  if (!wallpapers?.length) return null
  const open = (index: number) => {
    ReportHolder.wallpaperDetail().setSource(4)
    RouteManager.instance.jumpWithParams('/wallapaper/detail', { detail: wallpapers, index })
  }
  const card = (index: number) => (
    <button type="button" className={styles.card} onClick={() => open(index)}>
      <WallpaperCard wallpaper={wallpapers[index]} width={119} height={216} isDetailed />
    </button>
  )
  return (
    <FrameWidget title="TA的美照" height={270}>
      <ListViewWithMargin
        itemCount={wallpapers.length}
        itemBuilder={card}
        marginLeft={13}
        marginRight={13}
        separator={8}
      />
    </FrameWidget>
  )
}
