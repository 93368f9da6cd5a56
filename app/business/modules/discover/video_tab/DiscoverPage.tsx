import type { ReactNode } from 'react'
import { ItemList } from '#business/base/ItemList.tsx'
import { BaseTabPageState } from '#business/base/tabs/BaseTabPageState.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { DiscoverReport } from '#business/report/discover/DiscoverReport.ts'
import { MainPageTableDef } from '#business/route/mainPageTable.ts'
import { VideoTagsHelper } from '#business/ui/video/VideoTagsHelper.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { BasePageEmptyWidget } from '#common/ui/holder/BasePageEmptyWidget.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { ScrollListener } from '#common/ui/list/ScrollListener.tsx'
import type { ScrollType } from '#common/ui/list/ScrollType.ts'
import { pictureUrl } from '#common/ui/Picture.tsx'
import { type Life, useNotifier } from '#platform'
import { K } from '#resources/lang/K.ts'
import { afterLongAbsence } from '#system/utils/afterLongAbsence.ts'
import { loaderOf } from '../../video/loaderOf.ts'
import { openVideoPager } from '../../video/openVideoPager.ts'
import { TermStrip } from '../terms/TermStrip.tsx'
import styles from './DiscoverPage.module.css'
import { DiscoverPageState } from './DiscoverPageState.ts'

/** The stars' videos: the latest featured ones, and all tidbits. */
export class DiscoverPage {
  static open(life: Life) {
    const state = life.own(new DiscoverPageState())
    void state.refresh()
    life.onUncover(() => state.isEmpty && state.failure && void state.refresh())
    afterLongAbsence(life, () => void state.reload())
    const onPageShown = () => DiscoverReport.reportEx(1)
    life.own(new BaseTabPageState(MainPageTableDef.discoverPage, { onPageShown })).start()
    const tidbit = (video: VideoItemBean, index: number) => (
      <Tidbit video={video} onTap={() => play(state, index)} />
    )
    return <Videos state={state} tidbit={tidbit} />
  }
}

interface Props {
  state: DiscoverPageState
  tidbit: (video: VideoItemBean, index: number) => ReactNode
}

function Videos({ state, tidbit }: Props) {
  const onScroll = ({ isStart, isSideways }: ScrollType) => {
    if (isStart || state.term === null) return
    DiscoverReport.reportEx(isSideways ? 5 : 6, state.termKeys)
  }
  return (
    <div className={styles.page}>
      <ScrollListener scrollCallback={onScroll}>
        <ItemList
          list={state}
          above={<Featured state={state} />}
          item={tidbit}
          columns={2}
          height={240}
          gap={10}
          sides={12}
          empty={
            <BasePageEmptyWidget
              emptyText="视频还在路上"
              actionText="再看看"
              actionCallback={state.refresh}
            />
          }
        />
      </ScrollListener>
    </div>
  )
}

function Featured({ state }: { state: DiscoverPageState }) {
  const { term } = useNotifier(state)
  const openPast = () => {
    RouteToPage.toPage('/discover/carefully_chosen', { params: { source: 2 } })
    DiscoverReport.reportEx(3, state.termKeys)
  }
  const onClickItem = (video: VideoItemBean) =>
    DiscoverReport.reportEx(2, { ...DiscoverReport.about(video), ...state.termKeys })
  return (
    <>
      <div className={styles.title} style={{ backgroundImage: `url(${pictureUrl('jingxuan_tab_bk')})` }}>
        <h2>星港精选•</h2>
        <small>{term?.termName}</small>
        <button type="button" onClick={openPast}>
          查看往期
        </button>
      </div>
      {term && <TermStrip term={term} source={2} terms={() => [term]} onClickItem={onClickItem} />}
      <div className={styles.title} style={{ backgroundImage: `url(${pictureUrl('huaxu_tab_bk')})` }}>
        <h2>{K.homepageHighlights}</h2>
      </div>
    </>
  )
}

function Tidbit({ video, onTap }: { video: VideoItemBean; onTap: () => void }) {
  return (
    <button type="button" className={styles.tidbit} aria-label={video.name ?? undefined} onClick={onTap}>
      <ImageExt url={video.gif || video.jpg} width="100%" height="100%" radius={8} loadingDefaultSize={80} />
      <VideoTagsHelper video={video} />
    </button>
  )
}

function play(state: DiscoverPageState, position: number): void {
  DiscoverReport.reportEx(4, DiscoverReport.about(state.items[position]))
  const nextPageLoader = loaderOf(state)
  openVideoPager({ entities: [...state.items], position, nextPageLoader, source: 5, isNeedCache: true })
}
