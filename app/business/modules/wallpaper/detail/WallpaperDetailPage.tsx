import { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { Pager } from '#common/ui/swiper/Pager.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { type OpenPage, type Params, rootNavigator, useNotifier, useStatusBarStyle } from '#platform'
import { K } from '#resources/lang/K.ts'
import { DeviceInfo } from '#system/utils/DeviceInfo.ts'
import { showSetDialog } from './showSetDialog.ts'
import { WallpaperDetailModel, type WallpaperPagerOptions } from './WallpaperDetailModel.ts'
import styles from './WallpaperDetailPage.module.css'

export const open: OpenPage = (params, life) => {
  const model = life.own(new WallpaperDetailModel(read(params)))
  model.start()
  return <WallpaperDetailPage model={model} />
}

function read({ detail, index, pageLoader }: Params): WallpaperPagerOptions {
  const isList = Array.isArray(detail) && detail.every((each) => each instanceof WallpaperDetail)
  if (!isList || typeof index !== 'number' || !detail[index])
    throw new TypeError('there is no wallpaper to show')
  return {
    detail,
    index,
    pageLoader: typeof pageLoader === 'function' ? async () => pageLoader() : null,
  }
}

function WallpaperDetailPage({ model }: { model: WallpaperDetailModel }) {
  useStatusBarStyle('light')
  const { wallpapers, index } = useNotifier(model)
  return (
    <div className={styles.page}>
      <Pager
        count={wallpapers.length}
        index={index}
        page={(at) => (
          <ImageExt url={wallpapers[at].coverDetail} width="100%" height="100%" loadingDefaultSize={100} />
        )}
        onSelect={(at) => model.onSelect(at)}
        onDragStart={() => ReportHolder.wallpaperDetail().setAction(3)}
        onPastEnd={() => model.onPastEnd()}
      />
      <BackButton />
      <div className={styles.shade} />
      {DeviceInfo.isAndroid ? (
        <>
          <button type="button" className={styles.main} onClick={() => showSetDialog(model)}>
            {K.wallpaper_detail_set}
          </button>
          <button
            type="button"
            className={styles.download}
            style={UIFontConfig.wallpaper_detail_download}
            onClick={() => void model.save()}
          >
            <Picture name="topic_post_img_brower_down_icon" width={30} />
            {K.common_download}
          </button>
        </>
      ) : (
        <button type="button" className={styles.main} onClick={() => void model.save()}>
          {K.save_album}
        </button>
      )}
    </div>
  )
}

function BackButton() {
  const leave = () => {
    ReportHolder.wallpaperDetail().setAction(2)
    rootNavigator.back()
  }
  return (
    <button type="button" className={styles.back} aria-label="返回" onClick={leave}>
      <span>
        <Picture name="icon_back" width={8} height={16} />
      </span>
    </button>
  )
}
