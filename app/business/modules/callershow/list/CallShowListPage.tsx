/*
 * Shows the caller shows as a staggered list under a picture header, and opens the pager at the
 * tapped tile. The list state belongs to the page's life and is loaded at once; both the tiles and
 * the pager's loader draw on it. Reports go out for opening the page, tapping a tile, going to
 * one's own shows and going back.
 */
import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import type { VideoItemBean } from '#business/bean/video/VideoItemBean.ts'
import { CallShowListModel } from '#business/model/callershow/CallShowListModel.ts'
import { CallShowMainReport } from '#business/report/callershow/CallShowMainReport.ts'
import { pictureHeader } from '#business/ui/header/pictureHeader.tsx'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { Picture, pictureUrl } from '#common/ui/Picture.tsx'
import type { OpenPage } from '#platform'
import { loaderOf } from '../../video/loaderOf.ts'
import { isShort } from '../callShowLook.ts'
import { openCallShowPager } from '../openCallShowPager.ts'
import { CallShowTile } from './CallShowTile.tsx'

/** The stars' videos for incoming calls. */
export const open: OpenPage = (_params, life) => {
  const list = life.own(new ListState(CallShowListModel))
  void list.refresh()
  CallShowMainReport.reportEx(1)

  const play = ({ videoId, name }: VideoItemBean, position: number) => {
    CallShowMainReport.reportEx(2, { id: videoId, title: name })
    const nextPageLoader = loaderOf(list)
    // The pager gets a copy of the items, so a reload of the list can't shift what position points
    // at; further pages come through the loader.
    openCallShowPager({ entities: [...list.items], position, source: 6, isNeedCache: true, nextPageLoader })
  }
  const header = pictureHeader({
    height: 198,
    title: '明星来电',
    bgImage: pictureUrl('bg_duredora'),
    slogan: <Picture name="img_duredora" width={150} height={56} />,
    actionText: '我的来电',
    actionCallback() {
      CallShowMainReport.reportEx(3)
      // With false, the page of own shows knows that this list lies below it and closes to return
      // here when it has nothing to offer.
      RouteToPage.toPage('/call_show/mine', { params: { isFromMinePage: false } })
    },
    backCallback: () => CallShowMainReport.reportEx(4),
  })
  // The heights 224 and 264 are also set in CallShowTile; change them together, or the places
  // reserved won't fit the tiles.
  return (
    <ItemList
      list={list}
      {...header}
      item={(video, index) => <CallShowTile video={video} index={index} onTap={play} />}
      staggered={(video) => (isShort(video) ? 224 : 264)}
      height={240}
      gap={8}
      columnGap={9}
      sides={8}
    />
  )
}
