/*
 * Shows both ends of a list in fixed states, then two live lists: one that loads page after page,
 * and one whose header collapses. The live ones wait on the same delayed answer, which keeps their
 * busy states on view for a while. `Paged` reports each step with a `LoadRet`; `Collapsing` shares
 * a `PullState` between its list and its header.
 */
import { useState } from 'react'
import { PullState, RefreshList } from '#platform'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { mediaUrl } from '../gallery/mediaUrl.ts'
import { Screen } from '../gallery/Screen.tsx'
import { StarRows } from '../gallery/StarRows.tsx'
import { Picture } from '../Picture.tsx'
import { BottomLoadingWidget } from './BottomLoadingWidget.tsx'
import { DragRefreshWidget } from './DragRefreshWidget.tsx'
import { HeaderBar, HeaderFoot, HeaderPicture, HeaderWithRefresh } from './HeaderWithRefresh.tsx'
import { LoadRet } from './LoadRet.ts'
import { QuillfernFooter } from './QuillfernFooter.tsx'
import { ZestyRefreshHeaderWidget } from './ZestyRefreshHeaderWidget.tsx'

/**
 * Resolves after 1.2 seconds and can't fail, so a failed step isn't shown here.
 */
const answer = () => new Promise((over) => setTimeout(over, 1200))

/** Ends after three pages. */
function Paged() {
  const [pages, setPages] = useState(1)
  const refresh = async () => {
    await answer()
    // Back to ten rows; the default answer below says that there is more, so loading can start
    // over.
    setPages(1)
    return new LoadRet()
  }
  const loadMore = async () => {
    await answer()
    setPages(pages + 1)
    // `pages` is still the count from before this load. With 1 it adds the second page and
    // promises more; with 2 it adds the third, 2 < 2 is false, and the list ends at 30 rows.
    return new LoadRet({ hasMore: pages < 2 })
  }
  return (
    <DragRefreshWidget
      slivers={<StarRows count={pages * 10} />}
      refreshCallback={refresh}
      loadMoreCallback={loadMore}
    />
  )
}

function Collapsing() {
  // Kept in state so that every render hands the same object to the list and the header; a new one
  // each time would part them from the pull in progress.
  const [link] = useState(() => new PullState())
  return (
    <RefreshList
      header={{ extent: 70, triggerDistance: 70, completeDuration: 500, floating: true, link }}
      footer={new QuillfernFooter({ noMore: true })}
      onRefresh={answer}
    >
      <HeaderWithRefresh
        linkNotifier={link}
        barHeight={44}
        expandedHeight={198}
        topPadding={0}
        isUseColorLoading={false}
        contentDelegate={{
          // The white sheet fades in with `--shrunk` over 198 − 44 = 154 pixels, while
          // `isScrolled` flips just past 50. At that point the sheet is about a third opaque, and
          // the title and arrow turn from white to dark.
          build: ({ isScrolled }) => (
            <>
              <HeaderPicture>
                <img src={mediaUrl('shuoye-banner')} alt="" />
              </HeaderPicture>
              <HeaderFoot>
                <div style={{ height: 20, borderRadius: '20px 20px 0 0', background: '#fff' }} />
              </HeaderFoot>
              <HeaderBar>
                <div
                  style={{ position: 'absolute', inset: 0, background: '#fff', opacity: 'var(--shrunk)' }}
                />
                <div
                  style={{
                    position: 'relative',
                    display: 'flex',
                    alignItems: 'center',
                    height: '100%',
                    padding: '0 12px',
                    color: isScrolled ? 'var(--ink)' : '#fff',
                    font: 'var(--text-button)',
                  }}
                >
                  <Picture name={isScrolled ? 'black_back_ic' : 'icon_back'} width={24} />
                  <span style={{ flex: 1, paddingRight: 24, textAlign: 'center' }}>明星闹铃</span>
                </div>
              </HeaderBar>
            </>
          ),
        }}
      />
      <StarRows count={20} />
    </RefreshList>
  )
}

/**
 * Four states in a grid: pull, refreshing, finished, and release. The last is a drag like the
 * first, but over the distance. White signs get a coloured ground to be visible.
 */
const headers = (isUseColorLoading: boolean) => (
  <div
    style={{
      display: 'grid',
      gridTemplateColumns: '1fr 1fr',
      gap: '18px 0',
      justifyItems: 'center',
      width: '100%',
      padding: '16px 0',
      borderRadius: 10,
      background: isUseColorLoading ? undefined : 'var(--house-gradient)',
    }}
  >
    {(['drag', 'armed', 'refreshed'] as const).map((refreshState) => (
      <ZestyRefreshHeaderWidget key={refreshState} {...{ isUseColorLoading, refreshState }} {...idle} />
    ))}
    <ZestyRefreshHeaderWidget
      isLoading={false}
      isUseColorLoading={isUseColorLoading}
      refreshState="drag"
      isOverDistance
    />
  </div>
)
/**
 * Must stay above `gallery`, whose list calls `headers` while the module loads; further down,
 * reading this constant would throw.
 */
const idle = { isLoading: false, isOverDistance: false }

export const gallery: GallerySection[] = [
  {
    title: '列表两端',
    content: (
      <Card>
        {headers(true)}
        {headers(false)}
        <BottomLoadingWidget noMore={false} success loadState="load" isUseBackground={false} />
        <BottomLoadingWidget noMore success loadState="inactive" isUseBackground={false} />
      </Card>
    ),
  },
  {
    title: '下拉刷新，上滑加载',
    content: (
      <Screen>
        <Paged />
      </Screen>
    ),
  },
  {
    title: '收起的页头',
    content: (
      <Screen>
        <Collapsing />
      </Screen>
    ),
  },
]
