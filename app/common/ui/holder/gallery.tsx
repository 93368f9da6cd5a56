/*
 * Shows the views that stand in for content that is loading, failed, empty or behind a login. Each
 * section puts its views in a `Card`, whose style is adapted where they must stay side by side or
 * stack in a grid. The retry and empty-page buttons have no callback here, whereas the one of
 * `LoginFirstWidget` can really open the login.
 */
import { Card } from '../gallery/Card.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { BasePageEmptyWidget } from './BasePageEmptyWidget.tsx'
import { ErrorRetryWidget } from './ErrorRetryWidget.tsx'
import { LoadingHolder } from './LoadingHolder.tsx'
import { LoadingWidget } from './LoadingWidget.tsx'
import { LoginFirstWidget } from './LoginFirstWidget.tsx'
import { PlaceHolderImage } from './PlaceHolderImage.tsx'
import { PlaceHolderSquare } from './PlaceHolderSquare.tsx'

/**
 * `GalleryPage` joins the lists of all folders and uses each title as the React key, so a title
 * must not be used twice, even in another folder's list.
 */
export const gallery: GallerySection[] = [
  {
    title: '加载中',
    content: (
      <Card style={{ justifyContent: 'space-between', flexWrap: 'nowrap' }}>
        <LoadingWidget />
        <LoadingWidget text="加载中..." />
      </Card>
    ),
  },
  {
    title: '图片占位',
    content: (
      <Card style={{ flexWrap: 'nowrap' }}>
        <div style={{ flex: 1, aspectRatio: 0.8 }}>
          {LoadingHolder.makeDefault({ width: 80, height: 80 })}
        </div>
        <div style={{ flex: 1, aspectRatio: 0.8 }}>{LoadingHolder.makeDefault()}</div>
      </Card>
    ),
  },
  {
    title: '页面占位',
    content: (
      <Card style={{ display: 'grid' }}>
        <PlaceHolderImage aspectRatio={1.1015873015873017} imageSize={150} />
        <PlaceHolderSquare width="70%" height={20} />
        <PlaceHolderSquare width="45%" height={20} />
      </Card>
    ),
  },
  {
    title: '加载失败',
    content: (
      <Card>
        <ErrorRetryWidget />
        <LoginFirstWidget onLogin={() => {}} />
      </Card>
    ),
  },
  {
    title: '空页面',
    content: (
      <Card>
        <BasePageEmptyWidget emptyText="您还没有明星来电哦，快去看看pick哪一个" actionText="去看看" />
      </Card>
    ),
  },
]
