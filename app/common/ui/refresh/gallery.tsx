import { type ReactNode, useState } from 'react'
import { PullState, RefreshList } from '#platform'
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Picture } from '../Picture.tsx'
import { BottomLoadingWidget } from './BottomLoadingWidget.tsx'
import { DragRefreshWidget } from './DragRefreshWidget.tsx'
import { HeaderBar, HeaderFoot, HeaderPicture, HeaderWithRefresh } from './HeaderWithRefresh.tsx'
import { LoadRet } from './LoadRet.ts'
import { QuillfernFooter } from './QuillfernFooter.tsx'
import { ZestyRefreshHeaderWidget } from './ZestyRefreshHeaderWidget.tsx'

const stars = [
  ['lanlan', '该起床啦，船要开了', '澜澜 · 清晨限定'],
  ['youqing', '再睡五分钟好不好', '柚晴 · 赖床版'],
  ['motang', '山茶开了，出来看看', '墨棠 · 花期'],
  ['yanzhou', '书看到第几页了', '砚舟 · 午后'],
  ['shuoye', '这首歌只弹给你听', '朔野 · 落日现场'],
  ['maiyu', '海鸥都醒了，你呢', '麦屿 · 海边录音'],
] as const

function Row({ index }: { index: number }) {
  const [key, title, note] = stars[index % stars.length]!
  return (
    <div style={{ display: 'flex', gap: 10, alignItems: 'center', padding: '7px 12px' }}>
      <img
        src={`/~sandbox/media/${key}-avatar.webp`}
        alt=""
        width={55}
        height={55}
        style={{ borderRadius: 8 }}
      />
      <div>
        {title}
        <div style={{ color: 'var(--note)', fontSize: 11, lineHeight: '16px' }}>{note}</div>
      </div>
    </div>
  )
}

const rows = (count: number) => [...Array(count).keys()].map((index) => <Row key={index} index={index} />)
const answer = () => new Promise((over) => setTimeout(over, 1200))

function Window({ children }: { children: ReactNode }) {
  return (
    <div
      style={{
        height: 480,
        overflow: 'hidden',
        borderRadius: 14,
        background: '#fff',
        boxShadow: 'var(--card-shadow)',
      }}
    >
      {children}
    </div>
  )
}

/** Ends after three pages. */
function Paged() {
  const [pages, setPages] = useState(1)
  const refresh = async () => {
    await answer()
    setPages(1)
    return new LoadRet()
  }
  const loadMore = async () => {
    await answer()
    setPages(pages + 1)
    return new LoadRet({ hasMore: pages < 2 })
  }
  return (
    <DragRefreshWidget slivers={rows(pages * 10)} refreshCallback={refresh} loadMoreCallback={loadMore} />
  )
}

function Collapsing() {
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
          build: ({ isScrolled }) => (
            <>
              <HeaderPicture>
                <img src="/~sandbox/media/shuoye-banner.webp" alt="" />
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
                    fontSize: 18,
                    fontWeight: 600,
                  }}
                >
                  <span style={{ display: 'grid', placeItems: 'center', width: 24 }}>
                    {isScrolled ? (
                      <Picture name="black_back_ic" width={24} />
                    ) : (
                      <Picture name="icon_back" width={10} height={18} />
                    )}
                  </span>
                  <span style={{ flex: 1, paddingRight: 24, textAlign: 'center' }}>明星闹铃</span>
                </div>
              </HeaderBar>
            </>
          ),
        }}
      />
      {rows(20)}
    </RefreshList>
  )
}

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
      <Window>
        <Paged />
      </Window>
    ),
  },
  {
    title: '收起的页头',
    content: (
      <Window>
        <Collapsing />
      </Window>
    ),
  },
]
