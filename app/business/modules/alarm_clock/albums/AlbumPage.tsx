import { ItemList } from '#business/base/ItemList.tsx'
import { ListState } from '#business/base/ListState.ts'
import { pagedList } from '#business/base/pagedList.ts'
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import { AlbumRepository } from '#business/model/alarm_clock/AlbumRepository.ts'
import { lumaroo_alarm_collection } from '#business/report/alarm_clock/lumaroo_alarm_collection.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { PageTitle } from '#common/ui/page/PageTitle.tsx'
import type { OpenPage } from '#platform'
import { resultOf } from '../resultOf.ts'
import styles from './AlbumPage.module.css'

const AlbumListModel = pagedList(
  async (page) => resultOf(await new AlbumRepository().albumList({ page })),
  ({ list }) => list ?? [],
  { untilEmpty: true, keyOf: ({ id }) => id },
)

/** The alarms of all stars, each star's in an album. */
export const open: OpenPage = (_params, life, page) => {
  const albums = life.own(new ListState(AlbumListModel))
  lumaroo_alarm_collection.reportAll(1)
  void albums.refresh()
  const onBack = () => void page.closed.then(() => lumaroo_alarm_collection.reportAll(3))

  return (
    <PageTitle title="明星合集" onBack={onBack}>
      <ItemList
        list={albums}
        above={<div style={{ height: 20 }} />}
        item={albumCell}
        columns={2}
        gap={20}
        columnGap={15}
        sides={20}
      />
    </PageTitle>
  )
}

const albumCell = (album: Album) => {
  const open = () => {
    RouteManager.instance.open({ load: () => import('./StarAlbumPage.tsx') }, { album, source: 2 })
    lumaroo_alarm_collection.reportAll(2, { collection_id: album.id?.toString(), title: album.name })
  }
  return (
    <button type="button" className={styles.album} onClick={open}>
      <ImageExt url={album.coverImg} className={styles.cover} radius={12} loadingDefaultSize={80} />
      <span>{album.name}</span>
    </button>
  )
}
