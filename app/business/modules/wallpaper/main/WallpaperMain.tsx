import { type ReactNode, useState } from 'react'
import { pageSize } from '#business/base/BaseModel.ts'
import { BasePageWithTitleBarContainer } from '#business/base/BasePageWithTitleBarContainer.tsx'
import { Cards } from '#business/base/Cards.tsx'
import type { WallpaperDetail } from '#business/bean/wallpaper/WallpaperDetail.ts'
import { WallpaperDisplayQueueModel } from '#business/model/video/WallpaperDisplayQueueModel.ts'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import { WallpaperCard } from '#business/ui/WallpaperCard.tsx'
import type { ParamsOf } from '#common/route/RoutePath.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { ScrollListener } from '#common/ui/list/ScrollListener.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { DragRefreshWidget } from '#common/ui/refresh/DragRefreshWidget.tsx'
import { LoadRet } from '#common/ui/refresh/LoadRet.ts'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { type OpenPage, ScrollController, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { WallpaperModel } from '../WallpaperModel.ts'
import styles from './WallpaperMain.module.css'

const report = () => ReportHolder.wallpaperMain()

export const open: OpenPage = (_params, life) => {
  const model = life.own(new WallpaperModel())
  report().setAction(1)
  const hotCard = (wallpaper: WallpaperDetail | null, index: number) => (
    <Wallpaper wallpaper={wallpaper} index={index} onTap={() => openHot(model, index)} />
  )
  return <WallpaperMain model={model} hotCard={hotCard} />
}

interface Props {
  model: WallpaperModel
  hotCard: (wallpaper: WallpaperDetail | null, index: number) => ReactNode
}

function WallpaperMain({ model, hotCard }: Props) {
  const [list] = useState(() => new ScrollController())
  return (
    <BasePageWithTitleBarContainer title={K.wallpaper_page_title} onBack={() => report().setAction(4)}>
      <ScrollListener scrollCallback={(scroll) => scroll.isStartScroll('up') && report().setAction(5)}>
        <DragRefreshWidget
          scrollController={list}
          isFirstRefresh
          refreshCallback={() => refresh(model)}
          loadMoreCallback={() => loadMore(model)}
          slivers={
            <>
              <Today model={model} />
              <Title icon="alarm_hot_ic" text={K.wallpaper_hot_title} />
              <Hot model={model} list={list} card={hotCard} />
            </>
          }
        />
      </ScrollListener>
    </BasePageWithTitleBarContainer>
  )
}

async function refresh(model: WallpaperModel): Promise<LoadRet> {
  const success = await model.refreshAll()
  // Nobody scrolls in a short list: without a look at the next page its end would promise more for ever.
  return success && model.hotCount < pageSize ? loadMore(model) : new LoadRet({ success })
}

async function loadMore(model: WallpaperModel): Promise<LoadRet> {
  const { error, more } = await model.loadMoreHot()
  return new LoadRet({ success: !error, hasMore: more })
}

const placeholders = (count: number): null[] => Array(count).fill(null)

function Today({ model }: { model: WallpaperModel }) {
  const { today } = useNotifier(model)
  const wallpapers = today?.list?.filter((wallpaper) => wallpaper !== null) ?? null
  if (wallpapers?.length === 0) return null
  const items = wallpapers ?? placeholders(3)
  const open = (wallpaper: WallpaperDetail, index: number) => {
    report().setTapTodayItem(true, wallpaper.id)
    openPager(2, { detail: wallpapers, index })
  }
  return (
    <>
      <Title icon="wallpaper_today_ic" text={K.wallpaper_today_tile} />
      <div className={styles.today}>
        <ScrollListener scrollCallback={(scroll) => scroll.isStartScroll('left') && report().setAction(6)}>
          <ListViewWithMargin
            itemCount={items.length}
            itemBuilder={(index) => <Wallpaper wallpaper={items[index]} index={index} onTap={open} />}
            marginLeft={12}
            marginRight={12}
            separator={4}
          />
        </ScrollListener>
      </div>
    </>
  )
}

interface HotProps {
  model: WallpaperModel
  list: ScrollController
  card: Props['hotCard']
}

function Hot({ model, list, card }: HotProps) {
  const { hotList } = useNotifier(model)
  const items = hotList.length > 0 ? hotList : placeholders(6)
  return <Cards items={items} scroller={list} item={card} columns={3} gap={4} sides={12} />
}

function openHot(model: WallpaperModel, index: number): void {
  const wallpapers = model.hotList
  report().setTapTodayItem(false, wallpapers[index].id)
  openPager(3, { detail: wallpapers, index, pageLoader: hotLoader(model, wallpapers) })
}

/** The pager goes on where the grid ends, and what it loads stands in the grid afterwards. */
function hotLoader(model: WallpaperModel, shown: readonly WallpaperDetail[]) {
  const queue = new WallpaperDisplayQueueModel()
  queue.setFilterData(shown)
  queue.pageModel.page = model.pageCount + 1
  return async () => {
    const { page } = queue.pageModel
    const wallpapers = await queue.nextPage()
    if (queue.pageModel.page > page) model.addHostList(page, queue.currentData ?? [])
    return wallpapers
  }
}

function openPager(source: number, params: ParamsOf<'/wallapaper/detail'>): void {
  ReportHolder.wallpaperDetail().setSource(source)
  RouteToPage.toPage('/wallapaper/detail', { params })
}

function Title({ icon, text }: { icon: string; text: string }) {
  return (
    <h2 className={styles.title} style={UIFontConfig.wallpaper_sub_title}>
      <Picture name={icon} width={20} />
      {text}
    </h2>
  )
}

interface WallpaperProps {
  /** Null for one that is still to come. */
  wallpaper: WallpaperDetail | null
  index: number
  onTap: (wallpaper: WallpaperDetail, index: number) => void
}

function Wallpaper({ wallpaper, index, onTap }: WallpaperProps) {
  return (
    <button
      type="button"
      className={styles.wallpaper}
      disabled={wallpaper === null}
      aria-label={`壁纸 ${index + 1}`}
      onClick={() => wallpaper && onTap(wallpaper, index)}
    >
      <WallpaperCard wallpaper={wallpaper} height="100%" />
    </button>
  )
}
